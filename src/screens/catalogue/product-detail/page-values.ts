import type { ColorOption } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isSoldOut } from './button-state';
import { DEFAULT_CONTENT_SEQUENCE, getVisibleSections } from './content-sequence';
import type { ProductPageProps } from './view-props';

/** Returns the selected SKU with its current price and stock, or undefined until these have loaded. */
export const findCurrentSku = ({ skuStore, selectedSku }: ProductPageProps) =>
  skuStore.find(({ id }) => id === selectedSku?.id);

/** Returns the custom labels of the selected SKU or, if they are missing, those of its colour or product. */
export function getCustomLabels(page: ProductPageProps) {
  const { selectedSku, selectedColor, product } = page;
  const currentSku = findCurrentSku(page) ?? selectedSku;
  return (
    currentSku?.activeCustomLabels ??
    currentSku?.colorOption?.activeCustomLabels ??
    selectedColor?.activeCustomLabels ??
    product.activeCustomLabels ??
    []
  );
}

/**
 * Returns the gallery images of a colour. The first image has a preview, which is usually cached because the
 * product card shows the same file.
 */
export function toGalleryImages({ images, defaultImage }: Partial<ColorOption> = {}) {
  const colorImages = images ?? (defaultImage ? [defaultImage] : []);
  return colorImages.flatMap(({ versions }, index) =>
    versions?.galleryMedium
      ? { imageUrl: versions.galleryMedium, previewUrl: index ? null : versions.mobileMedium }
      : [],
  );
}

export const getPageSections = (page: ProductPageProps) =>
  getVisibleSections(
    SystemSettingService.getThemeConfig('screens.productDetail.contentSequence', DEFAULT_CONTENT_SEQUENCE),
    {
      product: page.product,
      activeLabels: getCustomLabels(page),
      isSoldOut: isSoldOut(page.selectedSku),
      soldOutLabelOverrideAllExistingLabels: page.soldOutLabelOverrideAllExistingLabels,
      hasRelatedProducts: page.relatedProducts.length > 0,
      hideReviews: page.hideReviews,
    },
  );
