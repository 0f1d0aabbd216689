import type { Cart, CartLineProperty } from '@/core/records';
import {
  getCartLineAvailableQuantity,
  getSkuTotalQuantityInCart,
  groupCartLineAddonsWithQuantity,
  validateCartLineMax,
  validateCartMax,
} from './cart-limits';

let id = 0;
const line = (skuId: number, groupUuid: string, quantity: number, more: Partial<CartLineProperty> = {}) => ({
  id: ++id,
  skuId,
  sku: { id: skuId },
  groupUuid,
  quantity,
  isMainProperty: true,
  ...more,
});
const addon = { isMainProperty: false };
const cart = (limits: Partial<Cart>, ...cartLineProperties: CartLineProperty[]): Cart => ({
  id: 'c',
  ...limits,
  cartLineProperties,
});

test('a cart at its limits passes, and add-ons do not count', () => {
  const lines = [line(1, 'a', 4), line(2, 'b', 6), line(3, 'b', 5, addon)];
  const limits = { cartMaxNumOfSku: 2, cartMaxNumOfQty: 10 };
  expect(validateCartMax({ cart: cart(limits, ...lines) })).toBe(true);
  expect(validateCartMax({ cart: cart(limits, ...lines, line(4, 'c', 1)) })).toEqual([
    'cartMaxNumOfSku',
    'cartMaxNumOfQty',
  ]);
  expect(validateCartMax({ cart: cart({}, ...lines) })).toBe(true);
});

test('the lines of one sku share its limit', () => {
  const [first, second] = [line(1, 'a', 3), line(1, 'b', 2)];
  const other = line(1, 'c', 9, addon);
  const validate = (cartMaxNumOfQtyPerSku: number) =>
    validateCartLineMax({ cart: cart({ cartMaxNumOfQtyPerSku }, first, second, other), cartLine: first });
  expect([validate(5), validate(4)]).toEqual([true, ['cartMaxNumOfQtyPerSku']]);
});

test.each([
  ['nothing', {}, {}, Number.POSITIVE_INFINITY],
  ['the total', { cartMaxNumOfQty: 10 }, {}, 7],
  ['the sku’s limit', { cartMaxNumOfQty: 10, cartMaxNumOfQtyPerSku: 6 }, {}, 4],
  ['the stock', { cartMaxNumOfQty: 10 }, { sku: { id: 1, stockLevel: 5 } }, 3],
])('a line is limited by %s', (_, limits, more, quantity) => {
  const cartLine = line(1, 'a', 1, more);
  const others = [line(1, 'b', 2), line(2, 'c', 1), line(1, 'c', 5, addon)];
  expect(getCartLineAvailableQuantity({ cart: cart(limits, cartLine, ...others), cartLine })).toBe(quantity);
});

test('the stock of its add-ons limits a line', () => {
  const cheese = { ...addon, sku: { id: 7, stockLevel: 10 }, calculationQuantity: 4 };
  const payload = [line(7, 'a', 2, cheese), line(8, 'a', 1, addon)];
  const main = line(1, 'a', 2);
  const cartLine = { ...main, payload };
  // Six are left, two go with each further unit.
  expect(getCartLineAvailableQuantity({ cart: cart({}, main, payload[0]!), cartLine })).toBe(5);
  expect(getCartLineAvailableQuantity({ cart: cart({}, main), cartLine })).toBe(Number.POSITIVE_INFINITY);
});

test('an add-on comes with each unit of its main line', () => {
  const lines = [line(1, 'a', 3), line(7, 'a', 2, addon), line(7, 'b', 1), line(7, 'c', 4, addon)];
  const count = (options: object) =>
    getSkuTotalQuantityInCart({ cart: cart({}, ...lines), skuId: 7, ...options });
  expect(count({})).toBe(6 + 1 + 4);
  expect(count({ reject: { groupUuid: 'a' } })).toBe(5);
  expect(count({ filter: { groupUuid: 'a' }, reject: {} })).toBe(6);
  // Without its main line an add-on counts once.
  expect(count({ filter: addon })).toBe(2 + 4);
  expect(count({ skuId: '7' })).toBe(0);
});

test('equal add-ons of one parent are shown once', () => {
  const under = (parentIdentifierUuid: string | null, quantity: number) =>
    line(7, 'a', quantity, { parentIdentifierUuid });
  const addons = [under('x', 1), under('y', 1), under('x', 2), under(null, 1), under(null, 1)];
  expect(groupCartLineAddonsWithQuantity(addons)).toEqual([
    { ...addons[0], quantity: 3 },
    addons[1],
    addons[3],
    addons[4],
  ]);
  expect(addons[0]?.quantity).toBe(1);
});
