import type { ColorOption } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isSoldOut } from './button-state';
import { CONTENT_SEQUENCE, contentSections } from './content-sequence';
import type { ProductPageProps } from './view-props';

/** The sku that is shown, with its fresh prices and stock. */
export const recordOf = ({ skuStore, selectedSku }: ProductPageProps) =>
  skuStore.find(({ id }) => id === selectedSku?.id);

/** The selected sku's labels; until it has loaded, those passed in the route. */
export function labelsOf(page: ProductPageProps) {
  const { selectedSku, selectedColor, product } = page;
  const record = recordOf(page) ?? selectedSku;
  return (
    record?.activeCustomLabels ??
    record?.colorOption?.activeCustomLabels ??
    selectedColor?.activeCustomLabels ??
    product.activeCustomLabels ??
    []
  );
}

/** The colour's images. The first one previews the small version that the product card has already loaded. */
export function imagesOf({ images, defaultImage }: Partial<ColorOption> = {}) {
  const pictures = images ?? (defaultImage ? [defaultImage] : []);
  return pictures.flatMap(({ versions }, index) =>
    versions?.galleryMedium
      ? { imageUrl: versions.galleryMedium, previewUrl: index ? null : versions.mobileMedium }
      : [],
  );
}

export const sectionsOf = (page: ProductPageProps) =>
  contentSections(
    SystemSettingService.getThemeConfig('screens.productDetail.contentSequence', CONTENT_SEQUENCE),
    {
      product: page.product,
      activeLabels: labelsOf(page),
      isSoldOut: isSoldOut(page.selectedSku),
      soldOutLabelOverrideAllExistingLabels: page.soldOutLabelOverrideAllExistingLabels,
      hasRelatedProducts: page.relatedProducts.length > 0,
      hideReviews: page.hideReviews,
    },
  );
