import type { CartLineProperty, OrderLine, OrderLineProperty } from '@/core/records';
import { getUnorderedLines } from './ordered-cart';

const line = (id: number, skuId: number, quantity: number, more: object = {}) =>
  ({ id, skuId, quantity, isMainProperty: true, groupUuid: `g${id}`, ...more }) as CartLineProperty;
const addon = (skuId: number, groupUuid: string) =>
  line(skuId, skuId, 1, { isMainProperty: false, groupUuid });
const card = addon(90, 'g1');

/** In orders a third member names an add-on. */
test.each<[string, CartLineProperty[], number[][], number[][]]>([
  ['the same goods', [line(1, 10, 2), card], [[10, 2]], []],
  ['another product', [line(1, 10, 1), line(2, 20, 1)], [[10, 1]], [[20, 1]]],
  [
    'more of a product, with its add-on',
    [line(1, 10, 3), card],
    [[10, 1]],
    [
      [10, 2],
      [90, 1],
    ],
  ],
  ['the same product again', [line(1, 10, 1), line(2, 10, 1)], [[10, 1]], [[10, 1]]],
  [
    'the same lunch with an egg',
    [line(1, 10, 1), line(2, 10, 1), addon(91, 'g2')],
    [[10, 1]],
    [
      [10, 1],
      [91, 1],
    ],
  ],
  [
    'the plain lunch beside one with an egg',
    [line(1, 10, 1), line(2, 10, 1), addon(91, 'g2')],
    [[10, 1, 91]],
    [[10, 1]],
  ],
  ['a lunch whose egg was put there later', [line(2, 10, 1), addon(91, 'g2')], [[10, 1]], []],
  [
    'a product sent in two parcels',
    [line(1, 10, 2)],
    [
      [10, 1],
      [10, 1],
    ],
    [],
  ],
  [
    'a bundle that the order lists by its parts',
    [line(1, 10, 1), line(2, 20, 1)],
    [
      [11, 1],
      [12, 1],
    ],
    [],
  ],
  [
    'more of one product than of another',
    [line(1, 10, 2), line(2, 20, 1)],
    [
      [20, 1],
      [10, 1],
    ],
    [[10, 1]],
  ],
  [
    'a bundle of which one part is also in the cart by itself',
    [line(1, 10, 1), line(2, 11, 1)],
    [
      [11, 1],
      [12, 1],
    ],
    [],
  ],
  ['an order that does not name its goods', [line(1, 10, 2)], [], []],
])('what a cart holds beyond its order: %s', (_, lines, ordered, expected) => {
  const shipments = ordered.map(([skuId, quantity, addonId], id) => {
    const goods = { id, sku: { id: skuId }, quantity };
    const choices = addonId ? [{ id: -1, sku: { id: addonId }, quantity: 1 }] : [];
    // Goods with choices of their own come in another list.
    return id % 2 || addonId
      ? { id, orderLineProperties: [{ ...goods, isMainProperty: true }, ...choices] as OrderLineProperty[] }
      : { id, orderLines: [goods as OrderLine] };
  });
  expect(getUnorderedLines({ shipments }, lines).map(({ skuId, quantity }) => [skuId, quantity])).toEqual(
    expected,
  );
});
