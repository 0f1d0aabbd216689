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

/** Returns the colour's size guide. Falls back to the product's size guide, and then to the theme's. */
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
