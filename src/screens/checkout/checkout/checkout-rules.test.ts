import { dayjs } from '@/core/dates';
import type { Cart, MetaDefinition, Store } from '@/core/records';
import { unshownErrors } from './checkout-errors';
import { checkoutLines } from './checkout-lines';
import { type Answers, firstProblem, isLocked } from './checkout-rules';
import { editableDefinitions, type InvoiceValues, submissionOf } from './meta-invoice/invoice-rules';
import { takeAwayOptions, withChoice } from './take-away-times';

test.each<[string, Partial<Cart>, boolean]>([
  ['unlimited stock', { cartLineProperties: [{ id: 1, sku: { id: 1 } }], validationErrors: {} }, false],
  ['no stock', { cartLineProperties: [{ id: 1, sku: { id: 1, stockLevel: 0 } }] }, true],
  ['a withdrawn sku', { cartLineProperties: [{ id: 1, skuIsInactive: true }] }, true],
  ['a validation error', { validationErrors: { inactiveSku: { data: {} } } }, true],
  ['an invalid coupon', { cartCouponTokens: [{ id: 1, couponToken: { id: 1 } }] }, true],
  [
    'a valid code for a larger cart',
    {
      cartCouponTokens: [
        { id: 1, couponToken: { id: 1, isValid: true, errors: { notFulfilledCartTotalAmount: true } } },
      ],
    },
    true,
  ],
])('checkout lock: %s', (_, cart, expected) => {
  expect(isLocked({ id: 'c', ...cart })).toBe(expected);
});

test('an error that no card shows gets a text of its own, once', () => {
  const cart = {
    id: 'c',
    validationErrors: {
      inactiveSku: { data: {} },
      userNotEnoughLoyaltyPoints: { data: {} },
      new: { data: {} },
    },
  };
  const nothing = { line: false, courier: false, coupon: false };
  expect(unshownErrors(cart, nothing)).toHaveLength(2);
  expect(unshownErrors(cart, { ...nothing, line: true })).toEqual([
    expect.stringMatching(/enough points/),
    expect.stringMatching(/^Your cart has changed/),
  ]);
});

test('the questions are asked in their order, one at a time', () => {
  const requiredFields = [
    'delivery_address_id',
    'pickup_store_id',
    'courier_service_id',
    'delivery_date',
    'delivery_time_slot_id',
  ];
  const shipment = {
    id: 1,
    requiredFields,
    deliveryAddressId: 1,
    courierServiceId: 1,
    deliveryDate: '2026-06-11',
    deliveryTimeSlotId: 1,
  };
  const complete = { ...shipment, pickupStoreId: 1 };
  let cart: Cart = { id: 'c', billingAddressId: 1, cartShipments: [shipment] };
  let answers: Answers = {
    settings: {
      billingFallback: true,
      billingShown: true,
      taiwanInvoiceEnable: true,
      taiwanInvoiceRequired: true,
    },
    isPickupTimeMissing: true,
    agree: false,
  };
  const steps: [string | undefined, Partial<Answers>, Partial<Cart>?][] = [
    ['deliveryAddress', { selectedDeliveryAddress: { id: 1 } }],
    ['pickupStore', {}, { cartShipments: [complete] }],
    ['deliveryMethod', { selectedCourierService: { id: 1 } }],
    ['deliveryTime', { selectedDeliveryDate: '2026-06-11' }],
    ['deliveryTime', { selectedDeliveryTimeSlot: { id: 1 } }],
    ['pickupTime', { isPickupTimeMissing: false }],
    ['billingAddress', { selectedBillingAddress: { id: 1 } }],
    ['taiwanInvoice', { invoiceError: { type: 'x', message: '' } }, { meta: { twInvoiceType: 'donate' } }],
    ['taiwanInvoice', { invoiceError: undefined }],
    ['agree', { agree: true }],
    [undefined, {}],
  ];
  for (const [expected, answer, change] of steps) {
    expect(firstProblem(cart, answers)).toBe(expected);
    answers = { ...answers, ...answer };
    cart = { ...cart, ...change };
  }

  // What the screen still shows does not count once the server has dropped or changed it.
  const after = (change: object) =>
    firstProblem({ ...cart, cartShipments: [{ ...complete, ...change }] }, answers);
  expect(after({ deliveryAddressId: null })).toBe('deliveryAddress');
  expect(after({ courierServiceId: 2 })).toBe('deliveryMethod');
  expect(after({ deliveryDate: null })).toBe('deliveryTime');
  expect(after({ deliveryTimeSlotId: null })).toBe('deliveryTime');
  expect(firstProblem({ ...cart, billingAddressId: null }, answers)).toBe('billingAddress');
});

test('a line merges equal add-ons, falls back to the prices of its group, and is marked when one is short of stock', () => {
  const addon = {
    groupUuid: 'g',
    parentIdentifierUuid: 'm',
    sku: { id: 2, stockLevel: 2 },
    quantity: 1,
    calculationQuantity: 3,
  };
  const [line, ...others] = checkoutLines({
    id: 'c',
    cartLineProperties: [
      { id: 2, ...addon },
      {
        id: 1,
        groupUuid: 'g',
        isMainProperty: true,
        colorOption: { id: 1, name: 'Red' },
        sku: { id: 1, product: { id: 1, colorOptionVariantType: { hideVariant: true } } },
        priceDetails: { cartLinePropertyGroupSubtotalPrice: '12.5', cartLinePropertyGroupTotalPrice: '0.0' },
      },
      { id: 3, ...addon },
      { id: 4, ...addon, groupUuid: 'orphan' },
    ],
  });
  expect(others).toEqual([]);
  expect(line?.inlineError).toMatch(/^Checkout not allowed/);
  expect(line?.item).toMatchObject({
    colorName: undefined,
    quantity: 1,
    originalPrice: '12.5',
    sellPrice: '0.0',
    addons: [{ id: 2, quantity: 2, unitPrice: '0.0' }],
  });
});

describe('take-away times', () => {
  const at = (time: string) => dayjs(`2026-06-10T${time}`);
  const store = (meta: Store['meta'], ...periods: string[]): Store => ({
    id: 1,
    meta,
    todayOpenTimeSlots: periods.map((period) => {
      const [start = '', end = ''] = period.split('-');
      return { start: at(start).toISOString(), end: at(end).toISOString() };
    }),
  });
  const names = (options: { name: string }[]) => options.map(({ name }) => name).join(', ');
  const immediate = { takeAwayTimeEnableImmediateOption: true };

  test.each<[Store['meta'], string, string, string?]>([
    [{}, '12:10', '12:40 PM, 1:10 PM, 5:30 PM, 6:00 PM, 6:30 PM'],
    [{ takeAwayTimePeriod: '1h' }, '12:10', '12:40 PM, 1:10 PM, 5:30 PM, 6:00 PM, 6:30 PM'],
    [{ takeAwayBufferTime: '5', takeAwayTimePeriod: '45m' }, '17:00:40', '5:05 PM, 5:50 PM'],
    [{ ...immediate, takeAwayTimeOptionsMaxLength: 3 }, '12:10', 'Now, 12:40 PM, 1:10 PM'],
    [immediate, '12:10', 'Now', 'dine_in'],
  ])('%j at %s', (meta, now, expected, diningMode = '') => {
    expect(names(takeAwayOptions(store(meta, '10:00-13:00', '17:00-18:00'), diningMode, at(now)))).toBe(
      expected,
    );
  });

  test('a time after midnight has the next day’s date', () => {
    const [option] = takeAwayOptions(store({}, '10:00-23:59'), undefined, at('23:45:20'));
    expect(option?.value).toMatch(/^2026-06-11T00:15:00\.000[+-]\d\d:\d\d$/);
  });

  test('a choice outlives the minutes until it has passed, and "Now" stays chosen', () => {
    const optionsAt = (now: string) => takeAwayOptions(store(immediate, '10:00-13:00'), undefined, at(now));
    const [now, first] = optionsAt('12:10');
    const later = withChoice(optionsAt('12:15'), first, at('12:15'));
    expect([names(later.options), later.selected]).toEqual(['Now, 12:40 PM, 12:45 PM, 1:15 PM', first]);
    expect(withChoice(optionsAt('12:41'), first, at('12:41')).selected).toBeUndefined();
    expect(withChoice(optionsAt('12:41'), now, at('12:41')).selected?.name).toBe('Now');
  });
});

describe('e-invoice', () => {
  const definition = (fieldKey: string, more: Partial<MetaDefinition> = {}): MetaDefinition => ({
    id: 1,
    metaModelName: 'cart',
    fieldKey,
    fieldName: 'Number',
    editable: true,
    ...more,
  });
  const definitions = editableDefinitions([
    definition('tw_invoice_uniform_sn', {
      validateFormat: '^\\d{8}$',
      validateFormatErrorMessage: 'Eight digits',
    }),
    definition('tw_invoice_title', { editable: false }),
    definition('tw_invoice_donate'),
  ]);
  const submit = (values: InvoiceValues) =>
    submissionOf(values, { id: 7, formattedAddressLines: ['1 Road, ', '', 'Taipei'] }, definitions);

  test.each<[InvoiceValues, string]>([
    [{}, 'Invoice Type is required'],
    [{ tw_invoice_type: 'triplicate' }, 'Number is required'],
    [{ tw_invoice_type: 'triplicate', tw_invoice_uniform_sn: '123' }, 'Eight digits'],
  ])('%j writes nothing', (values, message) => {
    expect(submit(values)).toEqual({ error: { type: expect.any(String), message } });
  });

  test('all seven keys are named, and only the editable fields of the kind are written', () => {
    const values = {
      tw_invoice_uniform_sn: '12345678',
      tw_invoice_title: 'Hidden',
      tw_invoice_donate: '001',
    };
    expect(submit({ ...values, tw_invoice_type: 'triplicate' }).change).toEqual({
      newMeta: {
        tw_invoice_type: 'triplicate',
        tw_invoice_uniform_sn: '12345678',
        tw_invoice_delivery_address_id: 7,
        tw_invoice_delivery_address_str: '1 Road,Taipei',
      },
      removeKeys: ['tw_invoice_donate', 'tw_invoice_electronic_mobile_barcode', 'tw_invoice_title'],
    });
  });
});
