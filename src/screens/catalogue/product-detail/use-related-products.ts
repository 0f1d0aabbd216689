import { useEffect, useState } from 'react';
import { fetchRecommendedItems, type RecommendedItem } from '@/api/endpoints/recommendations';
import { useRequestScope } from '@/api/scope';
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

/** What goes with the product, once it is known. */
export function useRelatedProducts(product: Partial<Product>, isLoaded: boolean) {
  const scope = useRequestScope();
  const [relatedProducts, setRelatedProducts] = useState<readonly RecommendedItem[]>([]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one product has one list
  useEffect(() => {
    if (!isLoaded || !product.id) return;
    const itemType = SystemSettingService.get(
      'frontend.product_detail.recommendations.model.mobile',
      'color_options',
    );
    // The list is made to fit the colour that stands for the product.
    const [defaultColorOption] = product.colorOptions ?? [];
    const subject = { defaultColorOption, ...product } as Product;
    fetchRecommendedItems({ itemType, product: subject, view: 'product_detail' }, scope)
      .then(({ recommendedItems }) => setRelatedProducts(recommendedItems))
      .catch(() => {});
  }, [product.id, isLoaded, scope]);
  return relatedProducts;
}
