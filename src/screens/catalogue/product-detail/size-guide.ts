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

/** The page that tells what the sizes measure: the colour's own, the product's, or the shop's. */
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
