/*
 * Checks the quantity rules of a cart: its overall limits, the limit per SKU, the stock level and
 * the way add-ons are counted and merged. Lines with the same `groupUuid` belong together, and
 * `isMainProperty` tells the main line from its add-ons. The tests build small carts from
 * `createLine` and `createCart`, with quantities that land exactly on a limit or just past it.
 */
import type { Cart, CartLineProperty } from '@/core/records';
import {
  getCartLineAvailableQuantity,
  getSkuTotalQuantityInCart,
  groupCartLineAddonsWithQuantity,
  validateCartLineMax,
  validateCartMax,
} from './cart-limits';

/**
 * Gives each line its own ID, even if the SKU and the group are the same.
 */
let id = 0;
const createLine = (
  skuId: number,
  groupUuid: string,
  quantity: number,
  overrides: Partial<CartLineProperty> = {},
) => ({
  id: ++id,
  skuId,
  sku: { id: skuId },
  groupUuid,
  quantity,
  isMainProperty: true,
  ...overrides,
});
const addonFields = { isMainProperty: false };
const createCart = (limits: Partial<Cart>, ...cartLineProperties: CartLineProperty[]): Cart => ({
  id: 'c',
  ...limits,
  cartLineProperties,
});

test('does not count add-ons towards the cart limits', () => {
  // The main lines have two SKUs and 4 + 6 = 10 units, exactly at both limits. Counting the add-on
  // would break both. The extra line further down makes three SKUs and 11 units, so both limits
  // are reported.
  const lines = [createLine(1, 'a', 4), createLine(2, 'b', 6), createLine(3, 'b', 5, addonFields)];
  const limits = { cartMaxNumOfSku: 2, cartMaxNumOfQty: 10 };
  expect(validateCartMax({ cart: createCart(limits, ...lines) })).toBe(true);
  expect(validateCartMax({ cart: createCart(limits, ...lines, createLine(4, 'c', 1)) })).toEqual([
    'cartMaxNumOfSku',
    'cartMaxNumOfQty',
  ]);
  expect(validateCartMax({ cart: createCart({}, ...lines) })).toBe(true);
});

test('checks the limit per SKU against the total quantity of all lines with that SKU', () => {
  // The two main lines add up to 5 units, which a limit of 5 allows and a limit of 4 does not. The
  // add-on's 9 units are left out.
  const [firstLine, secondLine] = [createLine(1, 'a', 3), createLine(1, 'b', 2)];
  const addon = createLine(1, 'c', 9, addonFields);
  const validate = (cartMaxNumOfQtyPerSku: number) =>
    validateCartLineMax({
      cart: createCart({ cartMaxNumOfQtyPerSku }, firstLine, secondLine, addon),
      cartLine: firstLine,
    });
  expect([validate(5), validate(4)]).toEqual([true, ['cartMaxNumOfQtyPerSku']]);
});

test.each([
  ['returns Infinity if no limit applies to the line', {}, {}, Number.POSITIVE_INFINITY],
  [
    "subtracts the quantities of other lines from the cart's maximum quantity",
    { cartMaxNumOfQty: 10 },
    {},
    7,
  ],
  [
    'subtracts the quantities of other lines with the same SKU from the limit per SKU',
    { cartMaxNumOfQty: 10, cartMaxNumOfQtyPerSku: 6 },
    {},
    4,
  ],
  [
    'subtracts the quantities of other lines with the same SKU from the stock level',
    { cartMaxNumOfQty: 10 },
    { sku: { id: 1, stockLevel: 5 } },
    3,
  ],
])('%s', (_title, limits, overrides, expectedQuantity) => {
  const cartLine = createLine(1, 'a', 1, overrides);
  // The other main lines hold 2 + 1 = 3 units, two of them of SKU 1. This gives 10 - 3 = 7 for the
  // cart, 6 - 2 = 4 per SKU and 5 - 2 = 3 for the stock. The add-on's 5 units count in none of
  // these.
  const otherLines = [createLine(1, 'b', 2), createLine(2, 'c', 1), createLine(1, 'c', 5, addonFields)];
  expect(getCartLineAvailableQuantity({ cart: createCart(limits, cartLine, ...otherLines), cartLine })).toBe(
    expectedQuantity,
  );
});

test("limits a line's quantity by the stock of its add-ons", () => {
  const cheese = { ...addonFields, sku: { id: 7, stockLevel: 10 }, calculationQuantity: 4 };
  // The second add-on has no stock level, so it sets no limit.
  const payload = [createLine(7, 'a', 2, cheese), createLine(8, 'a', 1, addonFields)];
  const mainLine = createLine(1, 'a', 2);
  const cartLine = { ...mainLine, payload };
  // Six units of cheese are left and each unit of the line needs two, so the quantity can rise from two to
  // five.
  expect(getCartLineAvailableQuantity({ cart: createCart({}, mainLine, payload[0]!), cartLine })).toBe(5);
  // The cheese is still in the payload but no longer among the cart's lines, and then its stock
  // does not limit the quantity.
  expect(getCartLineAvailableQuantity({ cart: createCart({}, mainLine), cartLine })).toBe(
    Number.POSITIVE_INFINITY,
  );
});

test("multiplies an add-on's quantity by the quantity of its main line", () => {
  // Group "a" has 2 add-ons for each of 3 main units, which makes 6. Group "b" is a main line with
  // 1 unit. Group "c" has no main line, so its 4 units count once.
  const lines = [
    createLine(1, 'a', 3),
    createLine(7, 'a', 2, addonFields),
    createLine(7, 'b', 1),
    createLine(7, 'c', 4, addonFields),
  ];
  const countUnits = (options: object) =>
    getSkuTotalQuantityInCart({ cart: createCart({}, ...lines), skuId: 7, ...options });
  expect(countUnits({})).toBe(6 + 1 + 4);
  expect(countUnits({ reject: { groupUuid: 'a' } })).toBe(5);
  expect(countUnits({ filter: { groupUuid: 'a' }, reject: {} })).toBe(6);
  // The filter excludes the main lines, so the add-on quantities are not multiplied.
  expect(countUnits({ filter: addonFields })).toBe(2 + 4);
  // IDs are compared without conversion, so the string "7" does not match the number 7.
  expect(countUnits({ skuId: '7' })).toBe(0);
});

test('merges add-ons with the same SKU and parent line', () => {
  const createAddon = (parentIdentifierUuid: string | null, quantity: number) =>
    createLine(7, 'a', quantity, { parentIdentifierUuid });
  const addons = [
    createAddon('x', 1),
    createAddon('y', 1),
    createAddon('x', 2),
    createAddon(null, 1),
    createAddon(null, 1),
  ];
  // The two "x" add-ons become one with 1 + 2 = 3 units, in the place of the first. Add-ons
  // without a parent stay separate, even from each other.
  expect(groupCartLineAddonsWithQuantity(addons)).toEqual([
    { ...addons[0], quantity: 3 },
    addons[1],
    addons[3],
    addons[4],
  ]);
  // Merging must leave the input lines unchanged.
  expect(addons[0]?.quantity).toBe(1);
});
