import type { Order, Shipment } from '@/core/records';
import { OrderService } from './order-service';
import { createOrderTranslator, getTranslationKeys } from './order-translator';
import { getShipmentDescription } from './shipment-description';

it('falls back to another price field if an amount is missing, but not if it is zero', () => {
  const priceDetails = {
    deliveryFee: '0.0',
    orderDeliveryFee: '15.35',
    ordersServiceCharge: '3.55',
    discountGroup: [],
  };
  expect(
    OrderService.getOrderSummary({ priceDetails, totalPrice: '1200.35', discountedPrice: '-1.05' }),
  ).toEqual({
    delivery: '0.0',
    serviceCharge: '3.55',
    discounts: [],
    total: '1200.35',
  });
});

it('groups add-ons under their main line and merges identical add-ons', () => {
  const createAddon = (id: number, skuId: number, parentId?: number, groupUuid = 'a') => ({
    id,
    groupUuid,
    quantity: 1,
    sku: { id: skuId },
    parentOrderLinePropertyId: parentId,
  });
  const rows = OrderService.getShipmentItems({
    orderLines: [{ id: 1 }],
    orderLineProperties: [
      createAddon(3, 7, 2),
      { id: 2, isMainProperty: true, groupUuid: 'a' },
      createAddon(4, 7, 9),
      createAddon(5, 7, 2),
      createAddon(6, 8),
      createAddon(7, 8),
      createAddon(8, 7, 2, 'other'),
    ],
  });
  expect(rows.map(({ frontendItemType }) => frontendItemType)).toEqual(['orderLine', 'orderLineProperty']);
  expect(rows[1]?.payload?.map(({ id, quantity }) => `${id}x${quantity}`)).toEqual([
    '3x2',
    '4x1',
    '6x1',
    '7x1',
  ]);
});

it.each<[string, Order['state'], string, string[] | undefined]>([
  [
    'shows the code for a convenience store payment as a QR code',
    'reserved',
    'CVS',
    ['text CVS', 'text $1,200.35', 'text ', 'qrcode A 1'],
  ],
  [
    'shows the account details for a bank transfer as text',
    'reserved',
    'VACC',
    ['text VACC', 'text ', 'text A 1', 'text $1,200.35', 'text '],
  ],
  ['returns no offline payment fields for an unknown payment type', 'reserved', 'constructor', undefined],
  ['returns no offline payment fields for a confirmed order', 'confirmed', 'CVS', undefined],
])('%s', (_title, state, type, fields) => {
  const queryStringData = { pay2GoOfflineParams: `PaymentType=${type}&Amt=1200.35&CodeNo=A%201` };
  const recordData = { newebpayOfflineParams: { paymentType: type, amt: 1200.35, codeNo: 'A 1' } };
  const rows = OrderService.getPaymentInfo({
    state,
    paymentRequests: [queryStringData, recordData].map((paymentData, id) => ({ id, paymentData })),
  });
  for (const { extraData } of rows)
    expect(extraData.availableFields?.map((field) => `${field.type} ${field.value}`)).toEqual(fields);
});

it.each([
  ['My VISA card', 'visa'],
  ['Mastercard', 'master'],
  ['apple pay', 'applePay'],
  ['Cash payment', 'cash'],
  ['Cash Voucher', null],
  ['Cash on Delivery', null],
])('maps the payment method "%s" to the type %s', (providerComputedName, type) => {
  expect(OrderService.getPaymentType({ providerComputedName })).toBe(type);
});

describe('shipment text', () => {
  const order = { cartMeta: { diningMode: 'dine_in' }, commerceChannel: { id: 1, code: 'ecom' } };

  it('returns translation keys from the most specific to the least specific', () => {
    const shipment = {
      id: 1,
      deliveryType: { id: 1, code: 'by_van' },
      courierService: { id: 1, code: 'sf' },
    };
    const variants = 'dineIn ecom.byVan.sf ecom.sf ecom.byVan byVan.sf sf byVan ecom'.split(' ');
    expect(getTranslationKeys('a.b', order, shipment)).toEqual([
      ...variants.map((variant) => `a.${variant}.b`),
      'a.b',
    ]);
  });

  it('returns undefined if the translation key belongs to a group of translations', () => {
    const translate = createOrderTranslator(order);
    const keyPrefix = 'screens.orderDetail.deliveryAddressPanel';
    expect(translate(`${keyPrefix}.takeAwayTime.title`)).toBe('Dine-In Time');
    expect(translate(`${keyPrefix}.takeAwayTime`)).toBeUndefined();
  });
});

describe('shipment description', () => {
  const pickupStore = { id: 1, name: 'Tea & Co', meta: { takeAwayTimeEnableImmediateOption: true } };
  const deliveryAddress = { id: 1, formattedAddressLines: ['1 <Main> St', 'Central'] };
  const cart = { physicalStoreId: 1, createdAt: '2025-03-01T09:30' };
  const deliverySlot = {
    proposedDeliveryDate: '2025-03-02',
    proposedDeliveryTime: { fromTime: '09:00', toTime: '13:00' },
  };

  it.each<[string, Omit<Shipment, 'id'>, object, RegExp]>([
    [
      'describes a delivery with its address and time slot',
      { deliveryAddress, ...deliverySlot },
      {},
      /Delivery.*1 &lt;Main&gt; St, Central.*2025 9:00 AM - 1:00 PM/,
    ],
    [
      'treats an order with an address as a delivery, even if it has a table number',
      { deliveryAddress },
      { dineInTableNumber: 1 },
      /Delivery.*Tea &amp; Co/,
    ],
    [
      'describes a dine-in order with its table and start time',
      {},
      { dineInTableNumber: 12, dineInTableSubNumber: 'B' },
      /Dine-In.*Table 12 \(B\).*9:30 AM/,
    ],
    [
      'replaces a take-away time that has passed with "Now"',
      { pickupStore },
      { takeAwayTime: '2025-03-01T09:00' },
      /Take Away.*Now/,
    ],
    [
      'falls back to the pick-up location for an unknown dining mode',
      { pickupStore },
      { diningMode: 'picnic' },
      /Pick-up Location:/,
    ],
    ['returns an empty string if the shipment has neither a location nor a time', {}, {}, /^$/],
  ])('%s', (_title, shipment, cartMeta, expected) => {
    const context = {
      order: { cartMeta },
      cart: 'dineInTableNumber' in cartMeta ? cart : {},
      stores: [pickupStore],
    };
    expect(getShipmentDescription({ id: 1, ...shipment }, context)).toMatch(expected);
  });
});
