/*
 * Checks which cart lines remain after an order. Each row builds cart lines and a compact list of
 * ordered products, which the test body expands into shipments in the two shapes that an order can
 * have. `getUnorderedLines` then subtracts the ordered units, matching equal add-ons first and
 * ignoring add-ons in a second pass.
 */
import type { CartLineProperty, OrderLine, OrderLineProperty } from '@/core/records';
import { getUnorderedLines } from './ordered-cart';

const createLine = (id: number, skuId: number, quantity: number, overrides: object = {}) =>
  ({ id, skuId, quantity, isMainProperty: true, groupUuid: `g${id}`, ...overrides }) as CartLineProperty;
/**
 * The SKU also serves as the line ID, so add-on SKUs must differ from the IDs of the other lines
 * in a row.
 */
const createAddon = (skuId: number, groupUuid: string) =>
  createLine(skuId, skuId, 1, { isMainProperty: false, groupUuid });
const firstLineAddon = createAddon(90, 'g1');

/**
 * Each row has a title, the cart lines, the ordered products as [skuId, quantity, addonSkuId], and the
 * expected lines as [skuId, quantity].
 */
test.each<[string, CartLineProperty[], number[][], number[][]]>([
  ['returns no lines if the whole cart was ordered', [createLine(1, 10, 2), firstLineAddon], [[10, 2]], []],
  [
    'returns a product that was not ordered',
    [createLine(1, 10, 1), createLine(2, 20, 1)],
    [[10, 1]],
    [[20, 1]],
  ],
  [
    'returns the units that were not ordered, with their add-on',
    [createLine(1, 10, 3), firstLineAddon],
    [[10, 1]],
    [
      [10, 2],
      [90, 1],
    ],
  ],
  [
    'returns one of two identical cart lines if only one was ordered',
    [createLine(1, 10, 1), createLine(2, 10, 1)],
    [[10, 1]],
    [[10, 1]],
  ],
  [
    'returns the line with an add-on if the customer ordered the product without add-ons',
    [createLine(1, 10, 1), createLine(2, 10, 1), createAddon(91, 'g2')],
    [[10, 1]],
    [
      [10, 1],
      [91, 1],
    ],
  ],
  [
    'returns the line without add-ons if the customer ordered the product with an add-on',
    [createLine(1, 10, 1), createLine(2, 10, 1), createAddon(91, 'g2')],
    [[10, 1, 91]],
    [[10, 1]],
  ],
  [
    'treats a product as ordered even if the customer added an add-on after the order',
    [createLine(2, 10, 1), createAddon(91, 'g2')],
    [[10, 1]],
    [],
  ],
  [
    'adds up the ordered units of a product that is split across two shipments',
    [createLine(1, 10, 2)],
    [
      [10, 1],
      [10, 1],
    ],
    [],
  ],
  [
    'returns no lines if the order lists the parts of a bundle instead of the bundle',
    [createLine(1, 10, 1), createLine(2, 20, 1)],
    [
      [11, 1],
      [12, 1],
    ],
    [],
  ],
  [
    'returns the remaining units of a product that was only partly ordered',
    [createLine(1, 10, 2), createLine(2, 20, 1)],
    [
      [20, 1],
      [10, 1],
    ],
    [[10, 1]],
  ],
  [
    'returns no lines if the order lists the parts of a bundle and the cart also contains one of them',
    [createLine(1, 10, 1), createLine(2, 11, 1)],
    [
      [11, 1],
      [12, 1],
    ],
    [],
  ],
  ['returns no lines if the order lists no products', [createLine(1, 10, 2)], [], []],
])('%s', (_title, lines, orderedProducts, expected) => {
  // Each product gets its own shipment, with the index as ID. Two entries of [10, 1] therefore
  // take one unit each from a cart line with 2 units, which leaves none.
  const shipments = orderedProducts.map(([skuId, quantity, addonId], id) => {
    const orderLine = { id, sku: { id: skuId }, quantity };
    // The quantity of 1 matches `createAddon`, so both sides get the same add-ons key, such as
    // "91,1". With another quantity, the first pass would not prefer the line that has the add-on.
    const addons = addonId ? [{ id: -1, sku: { id: addonId }, quantity: 1 }] : [];
    // Products with add-ons are always in `orderLineProperties`. Alternate between `orderLineProperties` and
    // `orderLines` for other products.
    return id % 2 || addonId
      ? {
          id,
          orderLineProperties: [{ ...orderLine, isMainProperty: true }, ...addons] as OrderLineProperty[],
        }
      : { id, orderLines: [orderLine as OrderLine] };
  });
  // Compares SKU and quantity in cart order. For two identical lines it doesn't matter which of
  // them is returned.
  expect(getUnorderedLines({ shipments }, lines).map(({ skuId, quantity }) => [skuId, quantity])).toEqual(
    expected,
  );
});
