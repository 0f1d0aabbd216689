import type { Product, ProductAddon, Sku } from '@/core/records';

const getNestedSections = (sections: readonly ProductAddon[]) =>
  sections.flatMap(({ addons }) => addons ?? []).flatMap(({ productAddons }) => productAddons ?? []);

/** Returns the IDs of all SKUs in the add-on sections, including nested sections. */
export function getNestedAddonSkuIds(sections: readonly ProductAddon[]): number[] {
  if (!sections.length) return [];
  const sectionSkus = sections.flatMap(({ addons }) => addons ?? []).flatMap(({ skus }) => skus ?? []);
  return [...sectionSkus.map(({ id }) => id), ...getNestedAddonSkuIds(getNestedSections(sections))];
}

/** Finds an add-on section by its ID. Searches nested sections too, breadth first. */
export function getProductAddonById(
  sections: readonly ProductAddon[],
  id: number | null | undefined,
): ProductAddon | undefined {
  if (!sections.length) return undefined;
  return (
    sections.find((section) => section.id === id) ?? getProductAddonById(getNestedSections(sections), id)
  );
}

/**
 * Returns the number of add-on sections or, if the product has none, the number of its sibling products, such
 * as other cup sizes. While the customer edits a cart line, siblings don't count, because the line can't
 * change to another product.
 */
export function countSections(
  product: Partial<Product>,
  { isEditing, hideAddons }: { isEditing: boolean; hideAddons: boolean },
) {
  const sectionCount = hideAddons ? 0 : (product.productAddonIds?.length ?? 0);
  return sectionCount || isEditing ? sectionCount : (product.meta?.siblingsProductCodes?.length ?? 0);
}

function groupSkusByProduct(skus: readonly Sku[]): Product[] {
  const siblingsByProductId = new Map<number, Product>();
  for (const { product, ...sku } of skus) {
    if (!product) continue;
    const { skus: siblingSkus = [], ...sibling } = siblingsByProductId.get(product.id) ?? {
      ...product,
      skus: [],
    };
    siblingsByProductId.set(product.id, { ...sibling, isSibling: true, skus: [...(siblingSkus ?? []), sku] });
  }
  return [...siblingsByProductId.values()].sort((first, second) => first.id - second.id);
}

/**
 * Creates a section in which the customer selects one of the product's siblings, such as another cup size.
 */
export function createSiblingsSection(product: Product, skus: readonly Sku[]): ProductAddon {
  const { siblingsProductCodes: siblingCodes = [], siblingsTitle, addonHeader } = product.meta ?? {};
  const siblings = groupSkusByProduct(skus);
  const getDisplaySequence = ({ meta }: Product) => meta?.siblingsDisplaySequence;
  const hasDisplaySequence = siblings.every((sibling) => typeof getDisplaySequence(sibling) === 'number');
  const getPosition = (sibling: Product) =>
    hasDisplaySequence
      ? (getDisplaySequence(sibling) ?? 0)
      : (siblingCodes?.indexOf(sibling.code ?? '') ?? -1);
  const title = siblingsTitle || addonHeader?.title;
  return {
    id: null,
    addons: siblings.sort((first, second) => getPosition(first) - getPosition(second)),
    meta: title ? { addonHeader: { title } } : {},
    minimumSkuSelect: 1,
    maximumSkuSelect: 1,
    minimumPerSkuQuantity: 0,
    maximumPerSkuQuantity: 1,
    minimumTotalQuantity: 0,
  };
}
