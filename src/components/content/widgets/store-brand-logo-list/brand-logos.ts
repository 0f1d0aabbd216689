import type { MetaDefinition, Store } from '@/core/records';

export type BrandItem = NonNullable<MetaDefinition['metaDefinitionValueListItems']>[number];

export interface BrandLogo {
  brand: string;
  brandLogo: string;
  /** The brand's entry in the list of store brands. Missing if the brand is disabled or not listed. */
  item?: BrandItem;
}

/** Returns the enabled store brands in the order in which the server lists them. */
export const getStoreBrands = (definitions: readonly MetaDefinition[]): BrandItem[] =>
  definitions
    .find(({ metaModelName, fieldKey }) => metaModelName === 'store' && fieldKey === 'brand')
    ?.metaDefinitionValueListItems?.filter(({ enabled }) => enabled) ?? [];

/** Returns one logo per brand, in columns of `numRows` logos. Brands that are not in `brands` come first. */
export function getLogoColumns(
  stores: readonly Store[],
  brands: readonly BrandItem[],
  numRows: number,
): BrandLogo[][] {
  const logosByBrand = new Map<string, BrandLogo>();
  for (const { meta, iconDataUri } of stores) {
    const brand = meta?.brand;
    const brandLogo = iconDataUri || meta?.brandLogo;
    if (!brand || !brandLogo || logosByBrand.has(brand)) continue;
    logosByBrand.set(brand, { brand, brandLogo, item: brands.find(({ value }) => value === brand) });
  }
  const getBrandIndex = ({ item }: BrandLogo) => (item ? brands.indexOf(item) : -1);
  const sortedLogos = [...logosByBrand.values()].sort(
    (logo, otherLogo) => getBrandIndex(logo) - getBrandIndex(otherLogo),
  );
  const columnCount = numRows > 0 ? Math.ceil(sortedLogos.length / numRows) : 0;
  return Array.from({ length: columnCount }, (_, column) =>
    sortedLogos.slice(column * numRows, (column + 1) * numRows),
  );
}
