import { FETCH_STORES_SUCCESS } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, CartLineProperty, Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { getAddonRows, getCartLines, getLinePrices, getQuantityOptions, getVariantText } from './cart-lines';
import { validateCart } from './cart-validation';
import { getOrderMethodCard } from './order-method-card';
import { getPriceRows } from './price-rows';

const setCartThemeOptions = (options: Json = {}) =>
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { screens: { cart: options } } }],
  });

/**
 * The ID also determines the SKU and the group, so lines with different IDs share neither stock
 * nor add-ons unless a test overrides these fields. A stock level of null means that the stock
 * sets no limit.
 */
const createMainLine = (
  id: number,
  quantity: number,
  stockLevel: number | null = null,
): CartLineProperty => ({
  id,
  skuId: id,
  sku: { id, stockLevel },
  quantity,
  isMainProperty: true,
  groupUuid: `group-${id}`,
  identifierUuid: `line-${id}`,
});
const createAddon = (id: number, fields: Partial<CartLineProperty> = {}): CartLineProperty => ({
  id,
  sku: { id: 50, stockLevel: null },
  colorOption: { id: 1, name: 'Fries' },
  quantity: 1,
  groupUuid: 'group-1',
  parentIdentifierUuid: 'line-1',
  ...fields,
});
const collectAtStoreDeliveryType = { id: 1, code: 'collect_at_store' };
/**
 * Includes a delivery type, because a cart without one can't be checked out, which would distort
 * the tests of the other rules.
 */
const createCart = (cartLineProperties: CartLineProperty[], fields: Partial<Cart> = {}): Cart => ({
  id: 'cart',
  cartLineProperties,
  cartShipments: [{ id: 9, deliveryType: collectAtStoreDeliveryType }],
  ...fields,
});
const createCartLine = (...lines: CartLineProperty[]) => getCartLines(createCart(lines))[0]!;

beforeEach(() => {
  setCartThemeOptions();
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom' }));
});

describe('lines', () => {
  // In the first case the stock is 3 and the current quantity 5, so there are max(3, 5) = 5
  // options, of which 4 and 5 are disabled. In the last case the list stops at 999 although the
  // stock is 4000. The current quantity of 5000 becomes option number 1000, disabled because it
  // exceeds the stock.
  test.each([
    ['disables the quantity options above the stock level', createMainLine(1, 5, 3), 5, [4, 5]],
    ['returns 99 quantity options if there is no limit', createMainLine(1, 1), 99, []],
    ['returns options up to the current quantity if it is above 99', createMainLine(1, 120), 120, []],
    [
      'returns at most 999 quantity options, even if the stock level is higher',
      createMainLine(1, 1, 999_999),
      999,
      [],
    ],
    [
      'adds the current quantity as an extra option if it is above 999',
      createMainLine(1, 5000, 4000),
      1000,
      [5000],
    ],
  ])('%s', (_title, line, count, disabledQuantities) => {
    const options = getQuantityOptions(createCartLine(line));
    expect([options.length, options.filter((option) => option.disabled).map(({ id }) => id)]).toEqual([
      count,
      disabledQuantities,
    ]);
  });

  // Add-ons 2 and 3 differ only in their ID and become one row with "x2". Add-on 4 has no price,
  // so its row is just the title. Add-on 5 is in a group without a main line, so no line picks it
  // up.
  test('merges identical add-ons, and omits add-ons whose product is not in the cart', () => {
    const pricedFields = { priceDetails: { propertyUnitPrice: '5.0' } };
    const freeAddonFields = { sku: { id: 51 }, colorOption: { id: 2, name: 'Ice' } };
    const line = createCartLine(
      createMainLine(1, 1),
      createAddon(2, pricedFields),
      createAddon(3, pricedFields),
      createAddon(4, freeAddonFields),
      createAddon(5, { groupUuid: 'gone' }),
    );
    expect(getAddonRows(line).map(({ text }) => text)).toEqual(['Fries (+\u00a0$5.00)x2', 'Ice']);
  });

  // The second case needs a comparison by value, because 80.0 and 80.00 are different strings. In
  // the third, an amount of zero is a valid price and must win over 9.0. Its original price is
  // undefined because neither of the fields for it is set.
  test.each([
    [
      'returns the total and the original price of a discounted line',
      { mainPropertySubtotalPrice: '80.0', mainPropertyTotalPrice: '100.0' },
      '80.0',
      '100.0',
    ],
    [
      'omits the original price if it equals the total',
      { cartLinePropertyGroupTotalPrice: '80.0', cartLinePropertyGroupSubtotalPrice: '80.00' },
      '80.0',
      undefined,
    ],
    [
      'returns a main-line total of zero instead of falling back to the group total',
      { mainPropertySubtotalPrice: '0.0', cartLinePropertyGroupTotalPrice: '9.0' },
      '0.0',
      undefined,
    ],
  ])('%s', (_title, priceDetails, total, original) => {
    expect(getLinePrices(createCartLine({ ...createMainLine(1, 1), priceDetails }))).toMatchObject({
      total,
      original,
    });
  });

  test.each([
    ['returns the selected size and colour', false, 'Size: M / Navy'],
    ['omits the size and colour if the product hides them', true, ''],
  ])('%s', (_title, hideVariant, text) => {
    const product = {
      id: 1,
      sizeOptionVariantType: { name: 'Size', hideVariant },
      colorOptionVariantType: { hideVariant },
    };
    const sku = { id: 1, product, sizeOption: { id: 1, name: 'M' } };
    expect(
      getVariantText(createCartLine({ ...createMainLine(1, 1), sku, colorOption: { id: 1, name: 'Navy' } })),
    ).toBe(text);
  });
});

describe('validation', () => {
  const inactiveSkuFields = { validationErrors: { inactiveSku: { data: { skuIds: [1] } } } };
  // Where two lines share SKU 1, each quantity of 1 fits the stock of 1, but their sum of 2
  // doesn't, so both lines get the error. In the add-on case, even 3 products with 1 add-on each
  // would stay within the stock of 5; only the `calculationQuantity` of 6 exceeds it.
  test.each([
    [
      "accepts a quantity within the stock level and the cart's limits",
      createCart([createMainLine(1, 2, 2)]),
      [],
    ],
    ['rejects a quantity above the stock level', createCart([createMainLine(1, 3, 1)]), ['notEnoughStock']],
    [
      'rejects a quantity above the stock level even if several lines share it',
      createCart([createMainLine(1, 1, 1), { ...createMainLine(2, 1), sku: { id: 1, stockLevel: 1 } }]),
      ['notEnoughStock', 'notEnoughStock'],
    ],
    [
      "multiplies an add-on's quantity by the quantities of all products that it belongs to",
      createCart([
        createMainLine(1, 3),
        createAddon(2, { sku: { id: 50, stockLevel: 5 }, calculationQuantity: 6 }),
      ]),
      ['notEnoughStock'],
    ],
    ['rejects a sold-out product', createCart([createMainLine(1, 3, 0)]), ['stockLevel']],
    ['rejects an inactive product', createCart([createMainLine(1, 1)], inactiveSkuFields), ['skuInactive']],
    [
      'rejects a quantity above the limit per product',
      createCart([createMainLine(1, 3)], { cartMaxNumOfQtyPerSku: 2 }),
      ['cartMaxNumOfQtyPerSku'],
    ],
  ])('%s', (_title, cart, codes) => {
    const { cartLineErrors, disableCheckout } = validateCart(cart);
    expect([cartLineErrors.map(({ code }) => code), disableCheckout]).toEqual([codes, codes.length > 0]);
  });

  // The error has the ID of the product, 1, instead of the add-on's 2, because only main lines
  // have rows. The add-on's name at the start tells the customer which item is short.
  test("shows an add-on's stock error in the row of its product", () => {
    const scarceAddon = createAddon(2, { sku: { id: 50, stockLevel: 2 }, calculationQuantity: 3 });
    expect(validateCart(createCart([createMainLine(1, 3), scarceAddon])).cartLineErrors).toEqual([
      { id: 1, code: 'notEnoughStock', error: expect.stringMatching(/^Fries: We don't have enough stock/) },
    ]);
  });

  test('skips the stock check if the theme excludes it', () => {
    setCartThemeOptions({ skuCheckExclusions: { stockLevel: true } });
    expect(validateCart(createCart([createMainLine(1, 1, 0)])).disableCheckout).toBe(false);
  });

  test('lets guests continue to the sign-in if a product costs points', () => {
    const validationErrors = { userCannotUseLoyaltyPoints: { data: {} } };
    const isCheckoutDisabled = (isGuest: boolean) =>
      validateCart(createCart([createMainLine(1, 1)], { isGuest, validationErrors })).disableCheckout;
    expect([isCheckoutDisabled(true), isCheckoutDisabled(false)]).toEqual([false, true]);
  });

  test('disables checkout if the cart has no delivery type', () => {
    expect(
      validateCart(createCart([createMainLine(1, 1)], { cartShipments: [{ id: 9 }] })).disableCheckout,
    ).toBe(true);
  });

  // The quantity of 3 exceeds the cart's limit of 2, so `cartMaxNumOfQty` comes first in each
  // case. Checkout is disabled for the delivery type in the K08 case too, but there only the
  // closed store is reported. K99 isn't among the loaded stores.
  test.each([
    [
      'reports a store without opening hours as closed',
      'K08',
      collectAtStoreDeliveryType,
      ['cartMaxNumOfQty', 'storeClosed'],
    ],
    [
      'reports an error if checkout is disabled for the delivery type',
      'K99',
      collectAtStoreDeliveryType,
      ['cartMaxNumOfQty', 'checkoutDisabled'],
    ],
    [
      'recognises a disabled checkout even if the cart contains only the code of its delivery type',
      'K99',
      collectAtStoreDeliveryType.code,
      ['cartMaxNumOfQty', 'checkoutDisabled'],
    ],
  ])('%s', (_title, code, deliveryType, ids) => {
    stateStore.dispatch({ type: FETCH_STORES_SUCCESS, payload: [{ id: 8, code: 'K08' }] });
    const cartShipments = [{ id: 9, deliveryType, inventoryStore: { id: 8, code } }];
    const disabledCheckout = { commerceChannel: { code: 'ecom' }, deliveryType: collectAtStoreDeliveryType };
    const cart = createCart([createMainLine(1, 3)], { cartShipments, cartMaxNumOfQty: 2 });
    // Contains the same entry twice to check that the error still appears only once.
    const { cartErrors } = validateCart(cart, { unavailableCheckouts: [disabledCheckout, disabledCheckout] });
    expect(cartErrors.map(({ id }) => id)).toEqual(ids);
    expect(cartErrors[0]?.error).toContain('of 2 items');
  });
});

// The subtotal counts 1 + 2 = 3 items, without the add-on. It is the only visible row until the
// theme sets options. Then the delivery fee of 0 fails `greaterThanZero`, the discount of -0.1 -
// 0.2 = -0.3 passes `lessThanZero`, and the total of 99.7 passes `greaterThanZero`.
test('returns only the price rows that the theme makes visible', () => {
  const cart = createCart([createMainLine(1, 1), createAddon(3), createMainLine(2, 2)], {
    priceDetails: {
      cartSubtotalPrice: '100.0',
      deliveryFee: '0.0',
      discountGroup: [{ totalAmount: '-0.1' }],
      voucherAmount: [{ totalAmount: '-0.2' }],
      cartTotalPrice: '99.7',
    },
  });
  // The exact comparison with -0.3 requires a decimal sum, because adding the two discounts as
  // floating-point numbers gives -0.30000000000000004.
  const getRows = () => getPriceRows(cart).map(({ label, amount }) => [label, amount && Number(amount)]);
  expect(getRows()).toEqual([['Subtotal (3 Items)', 100]]);
  setCartThemeOptions({
    priceDetails: [
      { code: 'subtotal', visibility: 'hidden' },
      { code: 'deliveryFee', visibility: 'greaterThanZero' },
      { code: 'discount', visibility: 'lessThanZero' },
      { code: 'total', visibility: 'greaterThanZero' },
    ],
  });
  expect(getRows()).toEqual([
    ['Discount', -0.3],
    ['Total', 99.7],
  ]);
});

test.each([
  [
    'asks for an order method if none is selected',
    { code: null },
    { title: 'Click here to choose an order method', store: null },
  ],
  [
    'shows the selected store on the order-method card',
    { store: { id: 4 } },
    { title: 'Collect at store', store: { name: 'Central', address: '1 Road, Hong Kong' } },
  ],
  [
    'omits the store name on the order-method card if the order is delivered from the warehouse',
    { store: { id: 'warehouse' } },
    { title: 'Delivery', store: { address: '' } },
  ],
  [
    'omits the store on the order-method card if customers select the store at checkout',
    { code: 'evoucher', selectStoreApproach: { checkout: true } },
    { title: 'eVoucher' },
  ],
])('%s', (_title, fields, card) => {
  const orderMethod = {
    code: 'ecom',
    deliveryType: 'collect_at_store',
    deliveryTypeForWarehouse: 'shipped_from_warehouse',
    selectStoreApproach: { user: true },
    store: {},
    ...fields,
  } as unknown as OrderMethod;
  const stores = [{ id: 4, name: 'Central', address: { formattedAddressLines: ['1 Road', 'Hong Kong'] } }];
  // `toEqual` treats a missing `store` like undefined but not like null, which keeps the eVoucher
  // case apart from the one that asks for a store.
  expect(getOrderMethodCard(orderMethod, stores)).toEqual(card);
});
