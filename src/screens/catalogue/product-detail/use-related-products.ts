import { fetchRecommendedItems, type RecommendedItem } from '@/api/endpoints/recommendations';
import type { RequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import type { Product, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';

/** A partial sku, so that the product's page can render before it has loaded. */
export const knownOf = ({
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

const NONE: readonly RecommendedItem[] = [];

function fetchRelated(product: Partial<Product>, scope: RequestScope) {
  const itemType = SystemSettingService.get(
    'frontend.product_detail.recommendations.model.mobile',
    'color_options',
  );
  // Recommendations are based on the product's default colour.
  const [defaultColorOption] = product.colorOptions ?? [];
  const subject = { defaultColorOption, ...product } as Product;
  return fetchRecommendedItems({ itemType, product: subject, view: 'product_detail' }, scope);
}

/** The recommended products, requested once the product has loaded. */
export function useRelatedProducts(product: Partial<Product>, isLoaded: boolean) {
  const { data } = useRequest((scope) => fetchRelated(product, scope), {
    query: product.id,
    enabled: isLoaded && Boolean(product.id),
  });
  return data?.recommendedItems ?? NONE;
}
