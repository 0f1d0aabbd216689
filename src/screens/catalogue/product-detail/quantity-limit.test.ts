import type { Cart, CartLineProperty } from '@/core/records';
import type { AddonValueEntry } from './addon-value';
import { addonAvailableQuantity, availableQuantity } from './quantity-limit';

const skus = [
  { id: 1, stockLevel: 5 },
  { id: 2, stockLevel: null },
  { id: 3, stockLevel: 8 },
];

const line = (skuId: number, quantity: number, groupUuid: string, isMainProperty = true) =>
  ({ id: 0, skuId, quantity, groupUuid, isMainProperty }) satisfies CartLineProperty;

const cartOf = (limits: Partial<Cart>, ...cartLineProperties: CartLineProperty[]): Cart => ({
  id: 'c',
  ...limits,
  cartLineProperties,
});

const addon = (quantity: number, more: Partial<AddonValueEntry> = {}): AddonValueEntry => ({
  productAddonId: 7,
  parentIdentifierUuid: 'main',
  skuId: 3,
  quantity,
  identifierUuids: ['a', 'b', 'c'].slice(0, quantity),
  stockLevel: 8,
  ...more,
});

interface Case {
  skuId?: number;
  cart?: Cart;
  groupUuid?: string;
  addons?: AddonValueEntry[];
}

test.each<[string, Case, number]>([
  ['stock', { skuId: 1 }, 5],
  ['nothing', { skuId: 2 }, Number.POSITIVE_INFINITY],
  ['stock less what the cart holds', { skuId: 1, cart: cartOf({}, line(1, 2, 'x')) }, 3],
  [
    'stock less what comes with other products',
    { skuId: 1, cart: cartOf({}, line(2, 2, 'x'), line(1, 2, 'x', false)) },
    1,
  ],
  ['units of a sku in the cart', { cart: cartOf({ cartMaxNumOfQtyPerSku: 10 }, line(2, 4, 'x')) }, 6],
  ['units in the cart', { cart: cartOf({ cartMaxNumOfQty: 10 }, line(1, 4, 'x')) }, 6],
  [
    'nothing of the line that is edited',
    { cart: cartOf({ cartMaxNumOfQty: 10 }, line(2, 6, 'x')), groupUuid: 'x' },
    10,
  ],
  ['add-ons for each unit', { addons: [addon(3)] }, 2],
  ['add-ons chosen in two places together', { addons: [addon(2), addon(2, { productAddonId: 8 })] }, 2],
  [
    'no add-ons under a choice taken back',
    { addons: [addon(3, { parentIdentifierUuid: 'gone' })] },
    Infinity,
  ],
  ['stock of the chosen sibling', { skuId: 2, addons: [addon(1, { productAddonId: null, skuId: 1 })] }, 5],
])('the quantity is limited by %s', (_, { skuId = 2, addons = [], ...shelf }, limit) => {
  const selectedSku = skus.find(({ id }) => id === skuId);
  const choice = { selectedSku, addons, mainIdentifierUuid: 'main' };
  expect(availableQuantity({ skus, ...shelf }, choice)).toBe(limit);
});

test('the limit of an add-on is its stock divided by the quantity of the product', () => {
  const cart = cartOf({ cartMaxNumOfQty: 10 }, line(3, 2, 'x'));
  const limits = [1, 2, 4].map((quantity) => addonAvailableQuantity({ skus, cart }, 3, quantity));
  expect(limits).toEqual([6, 3, 1]);
  expect(addonAvailableQuantity({ skus, cart }, 99, 1)).toBe(Number.POSITIVE_INFINITY);
});
