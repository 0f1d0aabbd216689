/*
 * Checks how cart lines and dine-in basket items turn back into an add-on selection, and how
 * sibling products become an add-on section. The records are reduced to the fields that the
 * functions read. The restoring tests pass lines, the sections of the page and the loaded SKUs to
 * the same function, and vary which of the three lacks something.
 */
import type { Product, ProductAddon, Sku } from '@/core/records';
import { countSections, createSiblingsSection, getNestedAddonSkuIds } from './addon-sections';
import { convertBasketToCart, findMainLine, getGroupLines, restoreAddons } from './edited-lines';

/**
 * This section is nested in the steak dish below, so finding it by its ID 8 requires a search
 * below the top level.
 */
const donenessSection: ProductAddon = { id: 8, addons: [{ id: 21, skus: [{ id: 5 }] }] };
const mainDishSection: ProductAddon = {
  id: 7,
  addons: [
    {
      id: 20,
      skus: [{ id: 4 }],
      productAddons: [donenessSection],
      colorOptions: [{ id: 40, name: 'Steak' }],
    },
  ],
};

test('merges identical add-ons when restoring the selection of an edited line', () => {
  const addon = { quantity: 1, parentIdentifierUuid: 'm', groupUuid: 'g', isMainProperty: false };
  const cart = {
    cartLineProperties: [
      { id: 1, groupUuid: 'g', identifierUuid: 'm', isMainProperty: true, quantity: 2 },
      { ...addon, id: 2, skuId: 4, productAddonId: 7, identifierUuid: 'a' },
      { ...addon, id: 3, skuId: 5, productAddonId: 8, identifierUuid: 'b', parentIdentifierUuid: 'a' },
      { ...addon, id: 4, sku: { id: 4 }, productAddon: { id: 7 }, identifierUuid: 'c' },
      { ...addon, id: 5, skuId: 6, productAddonId: 7, quantity: 0 },
      { ...addon, id: 6, skuId: 4, productAddonId: 7, groupUuid: 'other' },
    ],
  };
  const lines = getGroupLines(cart, 'g');
  expect(findMainLine(lines)?.id).toBe(1);
  // Without a group UUID there is no edited line, so the result is empty instead of the whole
  // cart.
  expect(getGroupLines(cart)).toEqual([]);
  expect(
    restoreAddons(lines, [mainDishSection], [{ id: 4, colorOptionId: 40, stockLevel: 3 }]),
  ).toMatchObject([
    { skuId: 4, addonId: 20, title: 'Steak', quantity: 2, identifierUuids: ['a', 'c'], stockLevel: 3 },
    { skuId: 5, addonId: 21, quantity: 1, identifierUuids: ['b'], stockLevel: Number.POSITIVE_INFINITY },
  ]);
});

test('restores sold-out and read-only add-ons, but no other add-ons that the page no longer offers', () => {
  const addon = { quantity: 1, parentIdentifierUuid: 'm', isMainProperty: false };
  const lines = [
    { ...addon, id: 1, skuId: 4, productAddonId: 7, identifierUuid: 'a' },
    { ...addon, id: 2, skuId: 9, productAddonId: 7, identifierUuid: 'b' },
    { ...addon, id: 3, skuId: 4, productAddonId: 99, identifierUuid: 'c' },
    { ...addon, id: 4, skuId: 9, productAddonId: 10, identifierUuid: 'd' },
  ];
  // Section 7 doesn't offer SKU 9, and section 99 doesn't exist, so "b" and "c" are dropped.
  // Section 10 doesn't list SKU 9 either, but it is read-only, which keeps "d".
  const sections = [mainDishSection, { id: 10, meta: { inputReadOnly: true } }];
  // A stock of 0 must not remove "a", because the section still offers its SKU.
  const restoredAddons = restoreAddons(lines, sections, [{ id: 4, stockLevel: 0 }]);
  expect(restoredAddons.map(({ identifierUuids }) => identifierUuids)).toEqual([['a'], ['d']]);
});

test('takes the code and name of an add-on from its section, but not the stock, until the prices have loaded', () => {
  const section = {
    id: 7,
    addons: [
      {
        id: 20,
        skus: [{ id: 4, code: 'STEAK', colorOptionId: 40, stockLevel: 0 }],
        colorOptions: [{ id: 40, name: 'Steak' }],
      },
    ],
  };
  const line = { id: 1, skuId: 4, productAddonId: 7, quantity: 1, parentIdentifierUuid: 'm' };
  // The empty SKU list stands for prices that are still loading. The section's own stock of 0 must
  // not make the add-on look sold out.
  expect(restoreAddons([line], [section], [])).toMatchObject([
    { skuCode: 'STEAK', title: 'Steak', stockLevel: Number.POSITIVE_INFINITY },
  ]);
});

test('finds the main line of a dine-in item even if its add-on comes first', () => {
  const item = { groupUuid: 'g', quantity: 1 };
  // The conversion marks an item as the main line if its parent is null, so the position in the
  // basket doesn't matter.
  const { cartLineProperties } = convertBasketToCart({
    items: [
      { ...item, identifierUuid: 'a', parentIdentifierUuid: 'm' },
      { ...item, identifierUuid: 'm', parentIdentifierUuid: null },
    ],
  });
  expect(findMainLine(cartLineProperties ?? [])?.identifierUuid).toBe('m');
});

test('returns the SKU IDs of add-on sections and their nested sections', () => {
  expect(getNestedAddonSkuIds([mainDishSection])).toEqual([4, 5]);
});

test("sorts siblings by display sequence, or in the product's order if a sibling has no sequence", () => {
  const createSiblingSku = (id: number, code: string, siblingsDisplaySequence: number | null): Sku => ({
    id,
    product: { id: id * 10, code, meta: { siblingsDisplaySequence } },
  });
  // The order of these codes is the fallback when a sibling has no sequence.
  const product: Product = { id: 1, meta: { siblingsProductCodes: ['C', 'A', 'B'], siblingsTitle: 'Cups' } };
  const getSortedCodes = (...skus: Sku[]) =>
    createSiblingsSection(product, skus).addons?.map(({ code }) => code);
  // The sequences are A = 3, B = 1 and C = 2, which gives B, C, A.
  expect(
    getSortedCodes(createSiblingSku(1, 'A', 3), createSiblingSku(2, 'B', 1), createSiblingSku(3, 'C', 2)),
  ).toEqual(['B', 'C', 'A']);
  // A single null is enough to ignore the other sequences and use the product's order.
  expect(
    getSortedCodes(createSiblingSku(1, 'A', 3), createSiblingSku(2, 'B', 1), createSiblingSku(3, 'C', null)),
  ).toEqual(['C', 'A', 'B']);

  // Both SKUs belong to product 10, so they must end up in one sibling with two SKUs.
  const mergedSection = createSiblingsSection(product, [
    createSiblingSku(1, 'A', 1),
    { ...createSiblingSku(1, 'A', 1), id: 2 },
  ]);
  expect(mergedSection).toMatchObject({
    id: null,
    minimumSkuSelect: 1,
    meta: { addonHeader: { title: 'Cups' } },
    addons: [{ id: 10, isSibling: true, skus: [{ id: 1 }, { id: 2 }] }],
  });
  const countSiblings = (isEditing: boolean) =>
    countSections({ ...product, productAddonIds: [1] }, { isEditing, hideAddons: true });
  // The hidden add-on section doesn't count. The three sibling codes count for a new item, but not
  // while a line is being edited.
  expect([countSiblings(false), countSiblings(true)]).toEqual([3, 0]);
});
