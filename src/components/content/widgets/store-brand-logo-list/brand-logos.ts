import type { MetaDefinition, Store } from '@/core/records';

export type BrandItem = NonNullable<MetaDefinition['metaDefinitionValueListItems']>[number];

export interface BrandLogo {
  brand: string;
  brandLogo: string;
  /** Missing for a brand that the definition lacks or has disabled. */
  item?: BrandItem;
}

/** The brands under which stores trade, in their defined order. */
export const storeBrands = (definitions: readonly MetaDefinition[]): BrandItem[] =>
  definitions
    .find(({ metaModelName, fieldKey }) => metaModelName === 'store' && fieldKey === 'brand')
    ?.metaDefinitionValueListItems?.filter(({ enabled }) => enabled) ?? [];

/** One logo per brand, taken from its first store, in columns of `numRows`. Unlisted brands come first. */
export function getLogoColumns(
  stores: readonly Store[],
  brands: readonly BrandItem[],
  numRows: number,
): BrandLogo[][] {
  const logos = new Map<string, BrandLogo>();
  for (const { meta, iconDataUri } of stores) {
    const brand = meta?.brand;
    const brandLogo = iconDataUri || meta?.brandLogo;
    if (!brand || !brandLogo || logos.has(brand)) continue;
    logos.set(brand, { brand, brandLogo, item: brands.find(({ value }) => value === brand) });
  }
  const place = ({ item }: BrandLogo) => (item ? brands.indexOf(item) : -1);
  const sorted = [...logos.values()].sort((one, other) => place(one) - place(other));
  const count = numRows > 0 ? Math.ceil(sorted.length / numRows) : 0;
  return Array.from({ length: count }, (_, column) => sorted.slice(column * numRows, (column + 1) * numRows));
}
