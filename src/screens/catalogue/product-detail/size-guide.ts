import type { ColorOption, Product, SizeGuideMeta } from '@/core/records';
import { SystemSettingService } from '@/core/settings';

export interface SizeGuide {
  slug?: string;
  url?: string;
}

function guideIn(meta?: SizeGuideMeta | null): SizeGuide | undefined {
  if (meta?.sizeGuideSlug) return { slug: meta.sizeGuideSlug };
  return meta?.sizeGuideUrl ? { url: meta.sizeGuideUrl } : undefined;
}

/** The size guide of the colour, else of the product, else of the theme. */
export function getSizeGuide(
  color: ColorOption | undefined,
  product: Partial<Product>,
): SizeGuide | undefined {
  const usual = (name: string) => SystemSettingService.getThemeConfig(`screens.page.sizeGuide.${name}`);
  return (
    guideIn(color?.meta) ??
    guideIn(product.meta) ??
    guideIn({ sizeGuideSlug: usual('slug'), sizeGuideUrl: usual('url') })
  );
}
