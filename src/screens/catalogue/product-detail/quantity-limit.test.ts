/*
 * Tests the two quantity limits, one for the product and one for its add-ons, against small carts
 * built by the helpers below. The fixtures share IDs on purpose: `createAddon` refers to SKU 3 and
 * to the parent `main`, which the table test passes as the main identifier.
 */
import type { Cart, CartLineProperty } from '@/core/records';
import type { AddonValueEntry } from './addon-value';
import { getAddonAvailableQuantity, getAvailableQuantity } from './quantity-limit';

const skus = [
  { id: 1, stockLevel: 5 },
  { id: 2, stockLevel: null },
  { id: 3, stockLevel: 8 },
];

/**
 * A line is a main line unless the last argument is false, which marks an add-on line.
 */
const createLine = (skuId: number, quantity: number, groupUuid: string, isMainProperty = true) =>
  ({ id: 0, skuId, quantity, groupUuid, isMainProperty }) satisfies CartLineProperty;

const createCart = (limits: Partial<Cart>, ...cartLineProperties: CartLineProperty[]): Cart => ({
  id: 'c',
  ...limits,
  cartLineProperties,
});

/**
 * `identifierUuids` has one entry per unit, but only up to a quantity of 3.
 */
const createAddon = (quantity: number, overrides: Partial<AddonValueEntry> = {}): AddonValueEntry => ({
  productAddonId: 7,
  parentIdentifierUuid: 'main',
  skuId: 3,
  quantity,
  identifierUuids: ['a', 'b', 'c'].slice(0, quantity),
  stockLevel: 8,
  ...overrides,
});

interface TestCase {
  skuId?: number;
  cart?: Cart;
  groupUuid?: string;
  addons?: AddonValueEntry[];
}

// The add-on rows divide a stock of 8 by the units in one product: three units give floor(8 / 3) =
// 2, and two sections with two units each give 8 / 4 = 2. In the row with units already in the
// cart as add-ons, the expected 1 is 5 − 4, so two add-on units count for each of the two main
// units.
test.each<[string, TestCase, number]>([
  ['limits the quantity to the stock', { skuId: 1 }, 5],
  ['returns Infinity if the stock is unlimited', { skuId: 2 }, Number.POSITIVE_INFINITY],
  [
    'subtracts the quantity in the cart from the stock',
    { skuId: 1, cart: createCart({}, createLine(1, 2, 'x')) },
    3,
  ],
  [
    'subtracts units from the stock if they are already in the cart as add-ons',
    { skuId: 1, cart: createCart({}, createLine(2, 2, 'x'), createLine(1, 2, 'x', false)) },
    1,
  ],
  [
    'enforces the maximum quantity per SKU in the cart',
    { cart: createCart({ cartMaxNumOfQtyPerSku: 10 }, createLine(2, 4, 'x')) },
    6,
  ],
  [
    'enforces the maximum total quantity in the cart',
    { cart: createCart({ cartMaxNumOfQty: 10 }, createLine(1, 4, 'x')) },
    6,
  ],
  [
    'does not count the edited line towards the maximum total quantity',
    { cart: createCart({ cartMaxNumOfQty: 10 }, createLine(2, 6, 'x')), groupUuid: 'x' },
    10,
  ],
  ['limits the product quantity to the stock of its add-ons', { addons: [createAddon(3)] }, 2],
  [
    'adds up the units of an add-on that is selected in two sections',
    { addons: [createAddon(2), createAddon(2, { productAddonId: 8 })] },
    2,
  ],
  [
    'ignores add-ons whose parent is no longer selected',
    { addons: [createAddon(3, { parentIdentifierUuid: 'gone' })] },
    Infinity,
  ],
  [
    'limits the quantity to the stock of the selected sibling',
    { skuId: 2, addons: [createAddon(1, { productAddonId: null, skuId: 1 })] },
    5,
  ],
])('%s', (_, { skuId = 2, addons = [], ...stockContext }, limit) => {
  // SKU 2 is the default because its stock is unlimited, so only the cart or the add-ons can lower
  // the result.
  const selectedSku = skus.find(({ id }) => id === skuId);
  const choice = { selectedSku, addons, mainIdentifierUuid: 'main' };
  expect(getAvailableQuantity({ skus, ...stockContext }, choice)).toBe(limit);
});

test('divides the add-on stock by the product quantity', () => {
  const cart = createCart({ cartMaxNumOfQty: 10 }, createLine(3, 2, 'x'));
  // The cart already holds 2 of the 8 units, which leaves 6. Divided by 1, 2 and 4 and rounded
  // down, that gives 6, 3 and 1.
  const limits = [1, 2, 4].map((quantity) => getAddonAvailableQuantity({ skus, cart }, 3, quantity));
  expect(limits).toEqual([6, 3, 1]);
  // SKU 99 is not in `skus`, so there is no limit, even though the cart has a maximum.
  expect(getAddonAvailableQuantity({ skus, cart }, 99, 1)).toBe(Number.POSITIVE_INFINITY);
});
