import { fetchRecommendedItems, type RecommendedItem } from '@/api/endpoints/recommendations';
import type { RequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import type { Product, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';

/** Converts a recommendation to a partial SKU, which the product page shows while loading. */
export const toPartialSku = ({
  productId,
  colorOptionId,
  title,
  name,
  imageUrl,
}: RecommendedItem): Partial<Sku> => ({
  product: productId ? { id: productId, title } : null,
  colorOption: colorOptionId
    ? { id: colorOptionId, name, images: [{ versions: { galleryMedium: imageUrl } }] }
    : null,
});

const NO_RECOMMENDED_ITEMS: readonly RecommendedItem[] = [];

function fetchRelatedProducts(product: Partial<Product>, scope: RequestScope) {
  const itemType = SystemSettingService.get(
    'frontend.product_detail.recommendations.model.mobile',
    'color_options',
  );
  // Add the product's default colour, because the recommendations are based on it.
  const [defaultColorOption] = product.colorOptions ?? [];
  const productWithDefaultColor = { defaultColorOption, ...product } as Product;
  return fetchRecommendedItems({ itemType, product: productWithDefaultColor, view: 'product_detail' }, scope);
}

/** Fetches the recommended products once the product itself has loaded. */
export function useRelatedProducts(product: Partial<Product>, isLoaded: boolean) {
  const { data, revalidate } = useRequest((scope) => fetchRelatedProducts(product, scope), {
    query: product.id,
    enabled: isLoaded && Boolean(product.id),
  });
  useOnNewDay(revalidate);
  return data?.recommendedItems ?? NO_RECOMMENDED_ITEMS;
}
