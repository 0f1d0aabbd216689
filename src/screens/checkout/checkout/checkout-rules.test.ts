/*
 * Tests the checkout's logic without rendering anything: what blocks an order, which message or
 * problem is reported, how cart entries become lines, which take-away times are offered, and what
 * an e-invoice saves. The carts, stores and definitions are minimal objects with just the fields
 * that a case needs. The clock is never read for the take-away times: the current time is passed
 * in, so the results don't depend on when the tests run.
 */
import { dayjs } from '@/core/dates';
import type { Cart, MetaDefinition, Store } from '@/core/records';
import { getRemainingErrors } from './checkout-errors';
import { toCheckoutLines } from './checkout-lines';
import { type CheckoutFormState, findFirstProblem, isCheckoutBlocked } from './checkout-rules';
import {
  getEditableDefinitions,
  type InvoiceValues,
  prepareInvoiceChange,
} from './meta-invoice/invoice-rules';
import { getTakeAwayOptions, restoreSelection } from './take-away-times';

// Each row has a title, the cart fields that matter and whether checkout is blocked. In the coupon
// rows, a token without `isValid` is enough to block, and a valid token still blocks if it carries
// an error.
test.each<[string, Partial<Cart>, boolean]>([
  [
    'allows checkout if the stock is unlimited',
    { cartLineProperties: [{ id: 1, sku: { id: 1 } }], validationErrors: {} },
    false,
  ],
  [
    'blocks checkout if a product is out of stock',
    { cartLineProperties: [{ id: 1, sku: { id: 1, stockLevel: 0 } }] },
    true,
  ],
  [
    'blocks checkout if a product is inactive',
    { cartLineProperties: [{ id: 1, skuIsInactive: true }] },
    true,
  ],
  [
    'blocks checkout if the cart has a validation error',
    { validationErrors: { inactiveSku: { data: {} } } },
    true,
  ],
  ['blocks checkout if a coupon is invalid', { cartCouponTokens: [{ id: 1, couponToken: { id: 1 } }] }, true],
  [
    'blocks checkout if the cart total is below the minimum for a coupon',
    {
      cartCouponTokens: [
        { id: 1, couponToken: { id: 1, isValid: true, errors: { notFulfilledCartTotalAmount: true } } },
      ],
    },
    true,
  ],
])('%s', (_title, cart, expected) => {
  expect(isCheckoutBlocked({ id: 'c', ...cart })).toBe(expected);
});

test.each<[string, Cart['meta'], boolean]>([
  ["allows checkout of sold-out and inactive dishes on a table's bill", { dineInTableNumber: '5' }, true],
  ['blocks checkout of sold-out and inactive dishes in a take-away cart', { diningMode: 'pickup' }, false],
])('%s', (_title, meta, isAllowed) => {
  // The dish is both inactive and sold out, so the table's bill has to ignore both conditions to
  // pass.
  const line = { id: 1, isMainProperty: true, skuIsInactive: true, sku: { id: 1, stockLevel: 0 } };
  const cart = { id: 'c', meta, cartLineProperties: [line] };
  // Checks the blocking rule and the line's message together, because they must agree: a blocked
  // cart needs a visible reason, and an allowed one must not show an error.
  expect([isCheckoutBlocked(cart), toCheckoutLines(cart)[0]?.inlineError]).toEqual(
    isAllowed ? [false, null] : [true, expect.stringMatching(/^Checkout not allowed/)],
  );
});

test('returns a message for each error that no card shows, without duplicates', () => {
  // The three errors give two messages, because two of them share a text. Once the product lines
  // show `inactiveSku`, the other two errors remain, each with its own message. `new` stands for
  // an error without a translation, which falls back to the general message about a changed cart.
  const cart = {
    id: 'c',
    validationErrors: {
      inactiveSku: { data: {} },
      userNotEnoughLoyaltyPoints: { data: {} },
      new: { data: {} },
    },
  };
  const noVisibleErrors = { line: false, courier: false, coupon: false };
  expect(getRemainingErrors(cart, noVisibleErrors)).toHaveLength(2);
  expect(getRemainingErrors(cart, { ...noVisibleErrors, line: true })).toEqual([
    expect.stringMatching(/enough points/),
    expect.stringMatching(/^Your cart has changed/),
  ]);
});

test('reports missing selections one at a time, in a fixed order', () => {
  // Requires each of the five fields, so that none of the shipment checks is skipped.
  const requiredFields = [
    'delivery_address_id',
    'pickup_store_id',
    'courier_service_id',
    'delivery_date',
    'delivery_time_slot_id',
  ];
  // The pick-up store is missing on purpose, so the second step can add it. The other values are
  // already set, so the first problems come from the selections missing in the form.
  const shipment = {
    id: 1,
    requiredFields,
    deliveryAddressId: 1,
    courierServiceId: 1,
    deliveryDate: '2026-06-11',
    deliveryTimeSlotId: 1,
  };
  const completeShipment = { ...shipment, pickupStoreId: 1 };
  let cart: Cart = { id: 'c', billingAddressId: 1, cartShipments: [shipment] };
  let formState: CheckoutFormState = {
    settings: {
      isBillingFallbackEnabled: true,
      isBillingVisible: true,
      taiwanInvoiceEnable: true,
      taiwanInvoiceRequired: true,
    },
    isPickupTimeMissing: true,
    agree: false,
  };
  // Each row names the problem expected first, followed by the form and cart changes that resolve
  // it. Two problems take two rows: the delivery time needs a date and then a slot, and the
  // invoice first gets a type together with an error, which the next row clears. The last row
  // expects no problem.
  const steps: [string | undefined, Partial<CheckoutFormState>, Partial<Cart>?][] = [
    ['deliveryAddress', { selectedDeliveryAddress: { id: 1 } }],
    ['pickupStore', {}, { cartShipments: [completeShipment] }],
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
  for (const [expected, formChange, cartChange] of steps) {
    // Check before applying the changes, because a row's changes fix the problem that the same row
    // expects.
    expect(findFirstProblem(cart, formState)).toBe(expected);
    // The merge is shallow, so a row that changes `cartShipments` or `meta` has to supply the
    // complete value.
    formState = { ...formState, ...formChange };
    cart = { ...cart, ...cartChange };
  }

  // Also report a selection as missing if the server has removed or changed it.
  const findProblemAfter = (shipmentChange: object) =>
    findFirstProblem({ ...cart, cartShipments: [{ ...completeShipment, ...shipmentChange }] }, formState);
  expect(findProblemAfter({ deliveryAddressId: null })).toBe('deliveryAddress');
  // The form still has courier 1 selected while the shipment now has courier 2, so a mismatch
  // counts as a missing selection.
  expect(findProblemAfter({ courierServiceId: 2 })).toBe('deliveryMethod');
  expect(findProblemAfter({ deliveryDate: null })).toBe('deliveryTime');
  expect(findProblemAfter({ deliveryTimeSlotId: null })).toBe('deliveryTime');
  expect(findFirstProblem({ ...cart, billingAddressId: null }, formState)).toBe('billingAddress');
});

test('merges identical add-ons, and shows an error if they exceed the stock', () => {
  // The merged quantity will be 2, which equals the stock. The error therefore has to come from
  // the `calculationQuantity` of 3.
  const addon = {
    groupUuid: 'g',
    parentIdentifierUuid: 'm',
    sku: { id: 2, stockLevel: 2 },
    quantity: 1,
    calculationQuantity: 3,
  };
  // An add-on comes before its main product to show that the order of the entries doesn't matter
  // for the grouping. Entry 4 belongs to a group without a main product.
  const [line, ...otherLines] = toCheckoutLines({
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
  // Neither the add-ons nor the orphan become lines of their own.
  expect(otherLines).toEqual([]);
  expect(line?.inlineError).toMatch(/^Checkout not allowed/);
  // The color name is hidden although the entry has one, because the product sets `hideVariant`.
  // Entries 2 and 3 are merged under the first id with a quantity of 1 + 1 = 2, and the missing
  // add-on price becomes 0.0.
  expect(line?.item).toMatchObject({
    colorName: undefined,
    quantity: 1,
    originalPrice: '12.5',
    sellPrice: '0.0',
    addons: [{ id: 2, quantity: 2, unitPrice: '0.0' }],
  });
});

describe('take-away times', () => {
  const parseTime = (time: string) => dayjs(`2026-06-10T${time}`);
  // Takes opening periods such as `10:00-13:00` and converts both ends to ISO strings on the fixed
  // test day.
  const createStore = (meta: Store['meta'], ...periods: string[]): Store => ({
    id: 1,
    meta,
    todayOpenTimeSlots: periods.map((period) => {
      const [start = '', end = ''] = period.split('-');
      return { start: parseTime(start).toISOString(), end: parseTime(end).toISOString() };
    }),
  });
  const joinNames = (options: { name: string }[]) => options.map(({ name }) => name).join(', ');
  const metaWithNowOption = { takeAwayTimeEnableImmediateOption: true };

  // By default, times are 30 minutes apart and start 30 minutes after now or after opening. At
  // 12:10 this gives 12:40 and 1:10 PM, then 5:30 PM for the period that opens at 17:00. The last
  // time may lie past closing by the buffer, as 6:30 PM does. The period `1h` changes nothing
  // compared with the defaults. With a buffer of 5 and a period of 45 minutes, 17:00:40 gives 5:05
  // and 5:50 PM, ignoring the seconds. The maximum length includes "Now".
  test.each<[Store['meta'], string, string, string?]>([
    [{}, '12:10', '12:40 PM, 1:10 PM, 5:30 PM, 6:00 PM, 6:30 PM'],
    [{ takeAwayTimePeriod: '1h' }, '12:10', '12:40 PM, 1:10 PM, 5:30 PM, 6:00 PM, 6:30 PM'],
    [{ takeAwayBufferTime: '5', takeAwayTimePeriod: '45m' }, '17:00:40', '5:05 PM, 5:50 PM'],
    [{ ...metaWithNowOption, takeAwayTimeOptionsMaxLength: 3 }, '12:10', 'Now, 12:40 PM, 1:10 PM'],
    [metaWithNowOption, '12:10', 'Now', 'dine_in'],
  ])(
    'returns the available take-away times for the store settings %j at %s',
    (meta, now, expected, diningMode = '') => {
      expect(
        joinNames(
          getTakeAwayOptions(createStore(meta, '10:00-13:00', '17:00-18:00'), diningMode, parseTime(now)),
        ),
      ).toBe(expected);
    },
  );

  test('uses the next day’s date for times after midnight', () => {
    // 23:45 plus 30 minutes is 00:15 on the next day, although the store closes at 23:59. The 20
    // seconds are dropped.
    const [option] = getTakeAwayOptions(createStore({}, '10:00-23:59'), undefined, parseTime('23:45:20'));
    // Accepts any offset, because the value is in the local time zone of the machine that runs the
    // test.
    expect(option?.value).toMatch(/^2026-06-11T00:15:00\.000[+-]\d\d:\d\d$/);
  });

  test('keeps the selected time until it has passed, and "Now" for an hour', () => {
    const getOptionsAt = (now: string) =>
      getTakeAwayOptions(createStore(metaWithNowOption, '10:00-13:00'), undefined, parseTime(now));
    // Skips "Now" and takes the 12:40 option.
    const [, firstOption] = getOptionsAt('12:10');
    // Five minutes later, the new list has 12:45 and 1:15 PM but no longer 12:40. The selected
    // option is put back in its place by time, so the customer's choice doesn't vanish.
    const updatedList = restoreSelection(getOptionsAt('12:15'), firstOption, parseTime('12:15'));
    expect([joinNames(updatedList.options), updatedList.selected]).toEqual([
      'Now, 12:40 PM, 12:45 PM, 1:15 PM',
      firstOption,
    ]);
    // One minute after the selected time, the selection is gone.
    expect(restoreSelection(getOptionsAt('12:41'), firstOption, parseTime('12:41')).selected).toBeUndefined();
    // "Now" is chosen at 11:50. It survives 59 minutes, until 12:49, and is dropped at exactly 60.
    const [nowOption] = getOptionsAt('11:50');
    const restoreNowAt = (now: string) => restoreSelection(getOptionsAt(now), nowOption, parseTime(now));
    expect(restoreNowAt('12:49').selected?.name).toBe('Now');
    expect(restoreNowAt('12:50').selected).toBeUndefined();
  });
});

describe('e-invoice', () => {
  // The default field name explains the message "Number is required" in the tests below.
  const createDefinition = (fieldKey: string, overrides: Partial<MetaDefinition> = {}): MetaDefinition => ({
    id: 1,
    metaModelName: 'cart',
    fieldKey,
    fieldName: 'Number',
    editable: true,
    ...overrides,
  });
  // The title isn't editable, so it's filtered out here, and a value entered for it must not be
  // saved.
  const definitions = getEditableDefinitions([
    createDefinition('tw_invoice_uniform_sn', {
      validateFormat: '^\\d{8}$',
      validateFormatErrorMessage: 'Eight digits',
    }),
    createDefinition('tw_invoice_title', { editable: false }),
    createDefinition('tw_invoice_donate'),
  ]);
  // The address lines contain a trailing comma with a space and an empty line, to test that
  // joining them gives `1 Road,Taipei` without doubled separators.
  const prepareChange = (values: InvoiceValues) =>
    prepareInvoiceChange(values, { id: 7, formattedAddressLines: ['1 Road, ', '', 'Taipei'] }, definitions);

  // The rows follow the order of the checks: first the type, then the required number, then its
  // format. Three digits don't match the pattern for eight, so the definition's own message is
  // returned.
  test.each<[InvoiceValues, string]>([
    [{}, 'Invoice Type is required'],
    [{ tw_invoice_type: 'triplicate' }, 'Number is required'],
    [{ tw_invoice_type: 'triplicate', tw_invoice_uniform_sn: '123' }, 'Eight digits'],
  ])('returns an error if the invoice data is incomplete or invalid: %j', (values, message) => {
    expect(prepareChange(values)).toEqual({ error: { type: expect.any(String), message } });
  });

  test('saves the editable fields of the selected invoice type and removes all other invoice fields', () => {
    // Fills in one field that the `triplicate` type saves, one that isn't editable and one that
    // this type doesn't save.
    const values = {
      tw_invoice_uniform_sn: '12345678',
      tw_invoice_title: 'Hidden',
      tw_invoice_donate: '001',
    };
    // The fields left out of `newMeta` are listed for removal, so that values saved earlier don't
    // stay on the cart. The mobile barcode is listed although `values` doesn't contain it.
    expect(prepareChange({ ...values, tw_invoice_type: 'triplicate' }).change).toEqual({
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
