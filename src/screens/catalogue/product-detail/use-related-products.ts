import { fetchRecommendedItems, type RecommendedItem } from '@/api/endpoints/recommendations';
import type { RequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import type { Product, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';

/** What the row of a product tells, for the page that opens from it. */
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
  // The list is made to fit the colour that stands for the product.
  const [defaultColorOption] = product.colorOptions ?? [];
  const subject = { defaultColorOption, ...product } as Product;
  return fetchRecommendedItems({ itemType, product: subject, view: 'product_detail' }, scope);
}

/** What goes with the product, once it is known. */
export function useRelatedProducts(product: Partial<Product>, isLoaded: boolean) {
  const { data } = useRequest((scope) => fetchRelated(product, scope), {
    query: product.id,
    ready: isLoaded && Boolean(product.id),
  });
  return data?.recommendedItems ?? NONE;
}
