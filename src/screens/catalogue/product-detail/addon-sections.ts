import type { Product, ProductAddon, Sku } from '@/core/records';

const sectionsBelow = (sections: readonly ProductAddon[]) =>
  sections.flatMap(({ addons }) => addons ?? []).flatMap(({ productAddons }) => productAddons ?? []);

/** The skus of all sections and of the sections within them. */
export function getNestedAddonSkuIds(sections: readonly ProductAddon[]): number[] {
  if (!sections.length) return [];
  const own = sections.flatMap(({ addons }) => addons ?? []).flatMap(({ skus }) => skus ?? []);
  return [...own.map(({ id }) => id), ...getNestedAddonSkuIds(sectionsBelow(sections))];
}

/** Searches the nested sections breadth first. */
export function getProductAddonById(
  sections: readonly ProductAddon[],
  id: number | null | undefined,
): ProductAddon | undefined {
  if (!sections.length) return undefined;
  return sections.find((section) => section.id === id) ?? getProductAddonById(sectionsBelow(sections), id);
}

/** How many add-on sections or siblings to expect. An edited cart line cannot change its sibling. */
export function countSections(
  product: Partial<Product>,
  { isEditing, hideAddons }: { isEditing: boolean; hideAddons: boolean },
) {
  const own = hideAddons ? 0 : (product.productAddonIds?.length ?? 0);
  return own || isEditing ? own : (product.meta?.siblingsProductCodes?.length ?? 0);
}

function convertSkusToProducts(skus: readonly Sku[]): Product[] {
  const siblings = new Map<number, Product>();
  for (const { product, ...sku } of skus) {
    if (!product) continue;
    const { skus: known = [], ...sibling } = siblings.get(product.id) ?? { ...product, skus: [] };
    siblings.set(product.id, { ...sibling, isSibling: true, skus: [...(known ?? []), sku] });
  }
  return [...siblings.values()].sort((one, other) => one.id - other.id);
}

/** Builds the single-choice section that offers the product's siblings. */
export function siblingsSection(product: Product, skus: readonly Sku[]): ProductAddon {
  const { siblingsProductCodes: codes = [], siblingsTitle, addonHeader } = product.meta ?? {};
  const siblings = convertSkusToProducts(skus);
  const sequenceOf = ({ meta }: Product) => meta?.siblingsDisplaySequence;
  const isNumbered = siblings.every((sibling) => typeof sequenceOf(sibling) === 'number');
  const placeOf = (sibling: Product) =>
    isNumbered ? (sequenceOf(sibling) ?? 0) : (codes?.indexOf(sibling.code ?? '') ?? -1);
  const title = siblingsTitle || addonHeader?.title;
  return {
    id: null,
    addons: siblings.sort((one, other) => placeOf(one) - placeOf(other)),
    meta: title ? { addonHeader: { title } } : {},
    minimumSkuSelect: 1,
    maximumSkuSelect: 1,
    minimumPerSkuQuantity: 0,
    maximumPerSkuQuantity: 1,
    minimumTotalQuantity: 0,
  };
}
