import type { CartLineProperty, OrderLine, OrderLineProperty } from '@/core/records';
import { getUnorderedLines } from './ordered-cart';

const createLine = (id: number, skuId: number, quantity: number, overrides: object = {}) =>
  ({ id, skuId, quantity, isMainProperty: true, groupUuid: `g${id}`, ...overrides }) as CartLineProperty;
const createAddon = (skuId: number, groupUuid: string) =>
  createLine(skuId, skuId, 1, { isMainProperty: false, groupUuid });
const cardAddon = createAddon(90, 'g1');

/**
 * The third column lists the order as [skuId, quantity, addonSkuId], the fourth the expected lines as [skuId,
 * quantity].
 */
test.each<[string, CartLineProperty[], number[][], number[][]]>([
  ['returns nothing if everything was ordered', [createLine(1, 10, 2), cardAddon], [[10, 2]], []],
  [
    'returns a product that was not ordered',
    [createLine(1, 10, 1), createLine(2, 20, 1)],
    [[10, 1]],
    [[20, 1]],
  ],
  [
    'returns additional units of a product with their add-on',
    [createLine(1, 10, 3), cardAddon],
    [[10, 1]],
    [
      [10, 2],
      [90, 1],
    ],
  ],
  [
    'returns a second line of an ordered product',
    [createLine(1, 10, 1), createLine(2, 10, 1)],
    [[10, 1]],
    [[10, 1]],
  ],
  [
    'returns the line with an add-on if the plain one was ordered',
    [createLine(1, 10, 1), createLine(2, 10, 1), createAddon(91, 'g2')],
    [[10, 1]],
    [
      [10, 1],
      [91, 1],
    ],
  ],
  [
    'returns the plain line if the one with an add-on was ordered',
    [createLine(1, 10, 1), createLine(2, 10, 1), createAddon(91, 'g2')],
    [[10, 1, 91]],
    [[10, 1]],
  ],
  [
    'ignores an add-on that was added after the order',
    [createLine(2, 10, 1), createAddon(91, 'g2')],
    [[10, 1]],
    [],
  ],
  [
    'adds up the units of a product that is split into two shipments',
    [createLine(1, 10, 2)],
    [
      [10, 1],
      [10, 1],
    ],
    [],
  ],
  [
    'returns nothing if the order lists the parts of a bundle',
    [createLine(1, 10, 1), createLine(2, 20, 1)],
    [
      [11, 1],
      [12, 1],
    ],
    [],
  ],
  [
    'returns the additional units of only one product',
    [createLine(1, 10, 2), createLine(2, 20, 1)],
    [
      [20, 1],
      [10, 1],
    ],
    [[10, 1]],
  ],
  [
    'returns nothing if one part of an ordered bundle is also in the cart',
    [createLine(1, 10, 1), createLine(2, 11, 1)],
    [
      [11, 1],
      [12, 1],
    ],
    [],
  ],
  ['returns nothing if the order lists no products', [createLine(1, 10, 2)], [], []],
])('%s', (_title, lines, orderedProducts, expected) => {
  const shipments = orderedProducts.map(([skuId, quantity, addonId], id) => {
    const orderLine = { id, sku: { id: skuId }, quantity };
    const addons = addonId ? [{ id: -1, sku: { id: addonId }, quantity: 1 }] : [];
    // Products with add-ons are always in `orderLineProperties`. Alternate between both lists for the others.
    return id % 2 || addonId
      ? {
          id,
          orderLineProperties: [{ ...orderLine, isMainProperty: true }, ...addons] as OrderLineProperty[],
        }
      : { id, orderLines: [orderLine as OrderLine] };
  });
  expect(getUnorderedLines({ shipments }, lines).map(({ skuId, quantity }) => [skuId, quantity])).toEqual(
    expected,
  );
});
