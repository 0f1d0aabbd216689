import { FETCH_STORES_SUCCESS } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, CartLineProperty, Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { addonRows, cartLinesOf, linePrices, quantityChoices, variantText } from './cart-lines';
import { validateCart } from './cart-validation';
import { orderMethodCard } from './order-method-card';
import { priceRows } from './price-rows';

const theme = (cart: Json = {}) =>
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { screens: { cart } } }],
  });

const main = (id: number, quantity: number, stockLevel: number | null = null): CartLineProperty => ({
  id,
  skuId: id,
  sku: { id, stockLevel },
  quantity,
  isMainProperty: true,
  groupUuid: `group-${id}`,
  identifierUuid: `line-${id}`,
});
const addon = (id: number, more: Partial<CartLineProperty> = {}): CartLineProperty => ({
  id,
  sku: { id: 50, stockLevel: null },
  colorOption: { id: 1, name: 'Fries' },
  quantity: 1,
  groupUuid: 'group-1',
  parentIdentifierUuid: 'line-1',
  ...more,
});
const collect = { id: 1, code: 'collect_at_store' };
const cartOf = (cartLineProperties: CartLineProperty[], more: Partial<Cart> = {}): Cart => ({
  id: 'cart',
  cartLineProperties,
  cartShipments: [{ id: 9, deliveryType: collect }],
  ...more,
});
const lineOf = (...lines: CartLineProperty[]) => cartLinesOf(cartOf(lines))[0]!;

beforeEach(() => {
  theme();
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom' }));
});

describe('lines', () => {
  test.each([
    ['more than the stock', main(1, 5, 3), 5, [4, 5]],
    ['no limit at all', main(1, 1), 99, []],
    ['no limit, and a large quantity', main(1, 120), 120, []],
    ['a stock that means enough', main(1, 1, 999_999), 999, []],
    ['an own quantity beyond those offered', main(1, 5000, 4000), 1000, [5000]],
  ])('quantities with %s', (_, line, count, disabled) => {
    const choices = quantityChoices(lineOf(line));
    expect([choices.length, choices.filter((one) => one.disabled).map(({ id }) => id)]).toEqual([
      count,
      disabled,
    ]);
  });

  test('equal add-ons merge, and one without its main line is left out', () => {
    const priced = { priceDetails: { propertyUnitPrice: '5.0' } };
    const free = { sku: { id: 51 }, colorOption: { id: 2, name: 'Ice' } };
    const line = lineOf(
      main(1, 1),
      addon(2, priced),
      addon(3, priced),
      addon(4, free),
      addon(5, { groupUuid: 'gone' }),
    );
    expect(addonRows(line).map(({ text }) => text)).toEqual(['Fries (+\u00a0$5.00)x2', 'Ice']);
  });

  test.each([
    [{ mainPropertySubtotalPrice: '80.0', mainPropertyTotalPrice: '100.0' }, '80.0', '100.0'],
    [
      { cartLinePropertyGroupTotalPrice: '80.0', cartLinePropertyGroupSubtotalPrice: '80.00' },
      '80.0',
      undefined,
    ],
    [{ mainPropertySubtotalPrice: '0.0', cartLinePropertyGroupTotalPrice: '9.0' }, '0.0', undefined],
  ])('prices of %j', (priceDetails, total, original) => {
    expect(linePrices(lineOf({ ...main(1, 1), priceDetails }))).toMatchObject({ total, original });
  });

  test.each([
    [false, 'Size: M / Navy'],
    [true, ''],
  ])('variants hidden: %s', (hideVariant, text) => {
    const product = {
      id: 1,
      sizeOptionVariantType: { name: 'Size', hideVariant },
      colorOptionVariantType: { hideVariant },
    };
    const sku = { id: 1, product, sizeOption: { id: 1, name: 'M' } };
    expect(variantText(lineOf({ ...main(1, 1), sku, colorOption: { id: 1, name: 'Navy' } }))).toBe(text);
  });
});

describe('validation', () => {
  const inactive = { validationErrors: { inactiveSku: { data: { skuIds: [1] } } } };
  test.each([
    ['nothing wrong', cartOf([main(1, 2, 2)]), []],
    ['too little stock', cartOf([main(1, 3, 1)]), ['notEnoughStock']],
    ['sold out', cartOf([main(1, 3, 0)]), ['stockLevel']],
    ['inactive', cartOf([main(1, 1)], inactive), ['skuInactive']],
    ['too many of one', cartOf([main(1, 3)], { cartMaxNumOfQtyPerSku: 2 }), ['cartMaxNumOfQtyPerSku']],
  ])('%s', (_, cart, codes) => {
    const { cartLineErrors, disableCheckout } = validateCart(cart);
    expect([cartLineErrors.map(({ code }) => code), disableCheckout]).toEqual([codes, codes.length > 0]);
  });

  test('an add-on counts once for each unit of its main line, and fails in that row under its name', () => {
    const short = addon(2, { sku: { id: 50, stockLevel: 2 }, calculationQuantity: 3 });
    expect(validateCart(cartOf([main(1, 3), short])).cartLineErrors).toEqual([
      { id: 1, code: 'notEnoughStock', error: expect.stringMatching(/^Fries: We don't have enough stock/) },
    ]);
  });

  test('the theme can switch a check off', () => {
    theme({ skuCheckExclusions: { stockLevel: true } });
    expect(validateCart(cartOf([main(1, 1, 0)])).disableCheckout).toBe(false);
  });

  test('a cart that nothing can deliver is locked', () => {
    expect(validateCart(cartOf([main(1, 1)], { cartShipments: [{ id: 9 }] })).disableCheckout).toBe(true);
  });

  test.each([
    ['listed without hours', 'K08', collect, ['cartMaxNumOfQty', 'storeClosed']],
    ['not listed', 'K99', collect, ['cartMaxNumOfQty', 'checkoutDisabled']],
    [
      'not listed, where the cart has only the code',
      'K99',
      collect.code,
      ['cartMaxNumOfQty', 'checkoutDisabled'],
    ],
  ])('cart errors at a store %s', (_, code, deliveryType, ids) => {
    stateStore.dispatch({ type: FETCH_STORES_SUCCESS, payload: [{ id: 8, code: 'K08' }] });
    const cartShipments = [{ id: 9, deliveryType, inventoryStore: { id: 8, code } }];
    const entry = { commerceChannel: { code: 'ecom' }, deliveryType: collect };
    const cart = cartOf([main(1, 3)], { cartShipments, cartMaxNumOfQty: 2 });
    const { cartErrors } = validateCart(cart, { unavailableCheckouts: [entry, entry] });
    expect(cartErrors.map(({ id }) => id)).toEqual(ids);
    expect(cartErrors[0]?.error).toContain('of 2 items');
  });
});

test('price rows follow the theme', () => {
  const cart = cartOf([main(1, 1), addon(3), main(2, 2)], {
    priceDetails: {
      cartSubtotalPrice: '100.0',
      deliveryFee: '0.0',
      discountGroup: [{ totalAmount: '-0.1' }],
      voucherAmount: [{ totalAmount: '-0.2' }],
      cartTotalPrice: '99.7',
    },
  });
  const shown = () => priceRows(cart).map(({ label, amount }) => [label, amount && Number(amount)]);
  expect(shown()).toEqual([['Subtotal (3 Items)', 100]]);
  theme({
    priceDetails: [
      { code: 'subtotal', visibility: 'hidden' },
      { code: 'deliveryFee', visibility: 'greaterThanZero' },
      { code: 'discount', visibility: 'lessThanZero' },
      { code: 'total', visibility: 'greaterThanZero' },
    ],
  });
  expect(shown()).toEqual([
    ['Discount', -0.3],
    ['Total', 99.7],
  ]);
});

test.each([
  [{ code: null }, { title: 'Click here to choose an order method', store: null }],
  [
    { store: { id: 4 } },
    { title: 'Collect at store', store: { name: 'Central', address: '1 Road, Hong Kong' } },
  ],
  [{ store: { id: 'warehouse' } }, { title: 'Delivery', store: { address: '' } }],
  [{ code: 'evoucher', selectStoreApproach: { checkout: true } }, { title: 'eVoucher' }],
])('the order-method card for %j', (change, card) => {
  const orderMethod = {
    code: 'ecom',
    deliveryType: 'collect_at_store',
    deliveryTypeForWarehouse: 'shipped_from_warehouse',
    selectStoreApproach: { user: true },
    store: {},
    ...change,
  } as unknown as OrderMethod;
  const stores = [{ id: 4, name: 'Central', address: { formattedAddressLines: ['1 Road', 'Hong Kong'] } }];
  expect(orderMethodCard(orderMethod, stores)).toEqual(card);
});
