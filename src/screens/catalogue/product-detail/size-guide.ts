import type { ColorOption, Product, SizeGuideMeta } from '@/core/records';
import { SystemSettingService } from '@/core/settings';

export interface SizeGuide {
  slug?: string;
  url?: string;
}

function toSizeGuide(meta?: SizeGuideMeta | null): SizeGuide | undefined {
  if (meta?.sizeGuideSlug) return { slug: meta.sizeGuideSlug };
  return meta?.sizeGuideUrl ? { url: meta.sizeGuideUrl } : undefined;
}

/** Returns the size guide of the colour. Falls back to that of the product, and then to that of the theme. */
export function getSizeGuide(
  color: ColorOption | undefined,
  product: Partial<Product>,
): SizeGuide | undefined {
  const getThemeOption = (name: string) =>
    SystemSettingService.getThemeConfig(`screens.page.sizeGuide.${name}`);
  return (
    toSizeGuide(color?.meta) ??
    toSizeGuide(product.meta) ??
    toSizeGuide({ sizeGuideSlug: getThemeOption('slug'), sizeGuideUrl: getThemeOption('url') })
  );
}
