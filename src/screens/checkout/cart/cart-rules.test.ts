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

const setCartOptions = (options: Json = {}) =>
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { screens: { cart: options } } }],
  });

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
const collectAtStore = { id: 1, code: 'collect_at_store' };
const createCart = (cartLineProperties: CartLineProperty[], fields: Partial<Cart> = {}): Cart => ({
  id: 'cart',
  cartLineProperties,
  cartShipments: [{ id: 9, deliveryType: collectAtStore }],
  ...fields,
});
const createCartLine = (...lines: CartLineProperty[]) => getCartLines(createCart(lines))[0]!;

beforeEach(() => {
  setCartOptions();
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom' }));
});

describe('lines', () => {
  test.each([
    ['disables the quantities above the stock level', createMainLine(1, 5, 3), 5, [4, 5]],
    ['returns 99 quantities if there is no limit', createMainLine(1, 1), 99, []],
    ['includes a current quantity above 99', createMainLine(1, 120), 120, []],
    ['returns at most 999 quantities for a large stock', createMainLine(1, 1, 999_999), 999, []],
    ['adds a current quantity above 999', createMainLine(1, 5000, 4000), 1000, [5000]],
  ])('%s', (_, line, count, disabled) => {
    const options = getQuantityOptions(createCartLine(line));
    expect([options.length, options.filter((option) => option.disabled).map(({ id }) => id)]).toEqual([
      count,
      disabled,
    ]);
  });

  test('merges equal add-ons, and omits those without a main line', () => {
    const priced = { priceDetails: { propertyUnitPrice: '5.0' } };
    const free = { sku: { id: 51 }, colorOption: { id: 2, name: 'Ice' } };
    const line = createCartLine(
      createMainLine(1, 1),
      createAddon(2, priced),
      createAddon(3, priced),
      createAddon(4, free),
      createAddon(5, { groupUuid: 'gone' }),
    );
    expect(getAddonRows(line).map(({ text }) => text)).toEqual(['Fries (+\u00a0$5.00)x2', 'Ice']);
  });

  test.each([
    [{ mainPropertySubtotalPrice: '80.0', mainPropertyTotalPrice: '100.0' }, '80.0', '100.0'],
    [
      { cartLinePropertyGroupTotalPrice: '80.0', cartLinePropertyGroupSubtotalPrice: '80.00' },
      '80.0',
      undefined,
    ],
    [{ mainPropertySubtotalPrice: '0.0', cartLinePropertyGroupTotalPrice: '9.0' }, '0.0', undefined],
  ])('returns the total, and the original price if it differs, for %j', (priceDetails, total, original) => {
    expect(getLinePrices(createCartLine({ ...createMainLine(1, 1), priceDetails }))).toMatchObject({
      total,
      original,
    });
  });

  test.each([
    [false, 'Size: M / Navy'],
    [true, ''],
  ])('returns the text of the variants if hideVariant is %s', (hideVariant, text) => {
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
  const inactive = { validationErrors: { inactiveSku: { data: { skuIds: [1] } } } };
  test.each([
    ['accepts a line within the stock level and the limits', createCart([createMainLine(1, 2, 2)]), []],
    ['rejects a quantity above the stock level', createCart([createMainLine(1, 3, 1)]), ['notEnoughStock']],
    ['rejects a sold-out product', createCart([createMainLine(1, 3, 0)]), ['stockLevel']],
    ['rejects an inactive product', createCart([createMainLine(1, 1)], inactive), ['skuInactive']],
    [
      'rejects a quantity above the limit per product',
      createCart([createMainLine(1, 3)], { cartMaxNumOfQtyPerSku: 2 }),
      ['cartMaxNumOfQtyPerSku'],
    ],
  ])('%s', (_, cart, codes) => {
    const { cartLineErrors, disableCheckout } = validateCart(cart);
    expect([cartLineErrors.map(({ code }) => code), disableCheckout]).toEqual([codes, codes.length > 0]);
  });

  test("shows an error in the row of the main line if the stock of an add-on doesn't cover all units", () => {
    const scarceAddon = createAddon(2, { sku: { id: 50, stockLevel: 2 }, calculationQuantity: 3 });
    expect(validateCart(createCart([createMainLine(1, 3), scarceAddon])).cartLineErrors).toEqual([
      { id: 1, code: 'notEnoughStock', error: expect.stringMatching(/^Fries: We don't have enough stock/) },
    ]);
  });

  test('skips a check that the theme excludes', () => {
    setCartOptions({ skuCheckExclusions: { stockLevel: true } });
    expect(validateCart(createCart([createMainLine(1, 1, 0)])).disableCheckout).toBe(false);
  });

  test('disables checkout if the cart has no delivery type', () => {
    expect(
      validateCart(createCart([createMainLine(1, 1)], { cartShipments: [{ id: 9 }] })).disableCheckout,
    ).toBe(true);
  });

  test.each([
    [
      'reports a closed store if the store list has no opening hours for it',
      'K08',
      collectAtStore,
      ['cartMaxNumOfQty', 'storeClosed'],
    ],
    ['reports a disabled checkout', 'K99', collectAtStore, ['cartMaxNumOfQty', 'checkoutDisabled']],
    [
      'reports a disabled checkout even if the cart has only the code of its delivery type',
      'K99',
      collectAtStore.code,
      ['cartMaxNumOfQty', 'checkoutDisabled'],
    ],
  ])('%s', (_, code, deliveryType, ids) => {
    stateStore.dispatch({ type: FETCH_STORES_SUCCESS, payload: [{ id: 8, code: 'K08' }] });
    const cartShipments = [{ id: 9, deliveryType, inventoryStore: { id: 8, code } }];
    const disabledCheckout = { commerceChannel: { code: 'ecom' }, deliveryType: collectAtStore };
    const cart = createCart([createMainLine(1, 3)], { cartShipments, cartMaxNumOfQty: 2 });
    const { cartErrors } = validateCart(cart, { unavailableCheckouts: [disabledCheckout, disabledCheckout] });
    expect(cartErrors.map(({ id }) => id)).toEqual(ids);
    expect(cartErrors[0]?.error).toContain('of 2 items');
  });
});

test('returns the price rows that the theme selects', () => {
  const cart = createCart([createMainLine(1, 1), createAddon(3), createMainLine(2, 2)], {
    priceDetails: {
      cartSubtotalPrice: '100.0',
      deliveryFee: '0.0',
      discountGroup: [{ totalAmount: '-0.1' }],
      voucherAmount: [{ totalAmount: '-0.2' }],
      cartTotalPrice: '99.7',
    },
  });
  const getRows = () => getPriceRows(cart).map(({ label, amount }) => [label, amount && Number(amount)]);
  expect(getRows()).toEqual([['Subtotal (3 Items)', 100]]);
  setCartOptions({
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
  [{ code: null }, { title: 'Click here to choose an order method', store: null }],
  [
    { store: { id: 4 } },
    { title: 'Collect at store', store: { name: 'Central', address: '1 Road, Hong Kong' } },
  ],
  [{ store: { id: 'warehouse' } }, { title: 'Delivery', store: { address: '' } }],
  [{ code: 'evoucher', selectStoreApproach: { checkout: true } }, { title: 'eVoucher' }],
])('returns the title and the store of the order-method card for %j', (fields, card) => {
  const orderMethod = {
    code: 'ecom',
    deliveryType: 'collect_at_store',
    deliveryTypeForWarehouse: 'shipped_from_warehouse',
    selectStoreApproach: { user: true },
    store: {},
    ...fields,
  } as unknown as OrderMethod;
  const stores = [{ id: 4, name: 'Central', address: { formattedAddressLines: ['1 Road', 'Hong Kong'] } }];
  expect(getOrderMethodCard(orderMethod, stores)).toEqual(card);
});
