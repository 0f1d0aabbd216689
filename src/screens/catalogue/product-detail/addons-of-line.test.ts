/*
 * Tests how the lines of a cart or a table's basket turn back into add-on choices, and how add-on
 * sections are searched, counted and built from siblings. The fixtures at the top serve both the
 * test of the edited line and the search for SKUs.
 */
import type { Product, ProductAddon, Sku } from '@/core/records';
import { countSections, getNestedAddonSkuIds, siblingsSection } from './addon-sections';
import { cartOfBasket, choicesOf, linesOfGroup, mainLineOf } from './edited-lines';

/**
 * Nested in option 20 of the section below, so SKU 5 is only found by code that descends into
 * nested sections.
 */
const doneness: ProductAddon = { id: 8, addons: [{ id: 21, skus: [{ id: 5 }] }] };
const mains: ProductAddon = {
  id: 7,
  addons: [
    { id: 20, skus: [{ id: 4 }], productAddons: [doneness], colorOptions: [{ id: 40, name: 'Steak' }] },
  ],
};

test('an edited line brings its add-ons back, equal ones together', () => {
  // Defaults for an add-on line whose parent is the main line 'm'. Each line below overrides what
  // differs.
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
  const lines = linesOfGroup(cart, 'g');
  expect(mainLineOf(lines)?.id).toBe(1);
  expect(linesOfGroup(cart)).toEqual([]);
  // toMatchObject ignores extra properties but still compares array lengths, so an additional
  // choice fails the test. No stock is passed for SKU 5, hence the expected Infinity.
  expect(choicesOf(lines, [mains], [{ id: 4, colorOptionId: 40, stockLevel: 3 }])).toMatchObject([
    { skuId: 4, addonId: 20, title: 'Steak', quantity: 2, identifierUuids: ['a', 'c'], stockLevel: 3 },
    { skuId: 5, addonId: 21, quantity: 1, identifierUuids: ['b'], stockLevel: Number.POSITIVE_INFINITY },
  ]);
});

test('the basket at a table has its product where a cart has it', () => {
  const item = { groupUuid: 'g', quantity: 1 };
  // The main item comes second, so taking the first item would fail. Apart from its UUID, only the
  // null parent distinguishes it.
  const { cartLineProperties } = cartOfBasket({
    items: [
      { ...item, identifierUuid: 'a', parentIdentifierUuid: 'm' },
      { ...item, identifierUuid: 'm', parentIdentifierUuid: null },
    ],
  });
  expect(mainLineOf(cartLineProperties ?? [])?.identifierUuid).toBe('m');
});

test('skus are found in sections within sections', () => {
  // The SKUs of one level come before those of the sections nested in it, so 4 precedes 5.
  expect(getNestedAddonSkuIds([mains])).toEqual([4, 5]);
});

test('siblings stand as numbered, or as the product names them when one has no number', () => {
  const sibling = (id: number, code: string, siblingsDisplaySequence: number | null): Sku => ({
    id,
    product: { id: id * 10, code, meta: { siblingsDisplaySequence } },
  });
  const product: Product = { id: 1, meta: { siblingsProductCodes: ['C', 'A', 'B'], siblingsTitle: 'Cups' } };
  const codes = (...skus: Sku[]) => siblingsSection(product, skus).addons?.map(({ code }) => code);
  expect(codes(sibling(1, 'A', 3), sibling(2, 'B', 1), sibling(3, 'C', 2))).toEqual(['B', 'C', 'A']);
  // C has no number, so the numbers of A and B don't count either, and the order of
  // siblingsProductCodes applies.
  expect(codes(sibling(1, 'A', 3), sibling(2, 'B', 1), sibling(3, 'C', null))).toEqual(['C', 'A', 'B']);

  // Two SKUs of product 10 are expected as one sibling that holds both.
  const twice = siblingsSection(product, [sibling(1, 'A', 1), { ...sibling(1, 'A', 1), id: 2 }]);
  expect(twice).toMatchObject({
    id: null,
    minimumSkuSelect: 1,
    meta: { addonHeader: { title: 'Cups' } },
    addons: [{ id: 10, isSibling: true, skus: [{ id: 1 }, { id: 2 }] }],
  });
  const announced = (isEditing: boolean) =>
    countSections({ ...product, productAddonIds: [1] }, { isEditing, hideAddons: true });
  // hideAddons brings the one add-on section down to 0, so the three sibling codes count, but not
  // during editing.
  expect([announced(false), announced(true)]).toEqual([3, 0]);
});
