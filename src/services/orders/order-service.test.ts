import type { Order, Shipment } from '@/core/records';
import { OrderService } from './order-service';
import { createOrderTranslator, getTranslationKeys } from './order-texts';
import { getShipmentDescription } from './shipment-description';

it('takes each amount of the summary from the first field that has one, zero included', () => {
  const priceDetails = {
    deliveryFee: '0.0',
    orderDeliveryFee: '15.0',
    ordersServiceCharge: '3.0',
    discountGroup: [],
  };
  expect(OrderService.getOrderSummary({ priceDetails, totalPrice: '99.0', discountedPrice: '-1.0' })).toEqual(
    {
      delivery: '0.0',
      serviceCharge: '3.0',
      discounts: [],
      total: '99.0',
    },
  );
});

it('puts add-ons under their main line, merges equal ones and drops strays', () => {
  const addon = (id: number, sku: number, parent?: number, groupUuid = 'a') => ({
    id,
    groupUuid,
    quantity: 1,
    sku: { id: sku },
    parentOrderLinePropertyId: parent,
  });
  const rows = OrderService.getShipmentItems({
    orderLines: [{ id: 1 }],
    orderLineProperties: [
      addon(3, 7, 2),
      { id: 2, isMainProperty: true, groupUuid: 'a' },
      addon(4, 7, 9),
      addon(5, 7, 2),
      addon(6, 8),
      addon(7, 8),
      addon(8, 7, 2, 'other'),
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

it.each<[Order['state'], string, string[] | undefined]>([
  ['reserved', 'CVS', ['text CVS', 'text $1,200.00', 'text ', 'qrcode A 1']],
  ['reserved', 'VACC', ['text VACC', 'text ', 'text A 1', 'text $1,200.00', 'text ']],
  ['reserved', 'constructor', undefined],
  ['confirmed', 'CVS', undefined],
])('offline fields of a %s order paid by %s', (state, type, fields) => {
  const asText = { pay2GoOfflineParams: `PaymentType=${type}&Amt=1200&CodeNo=A%201` };
  const asFields = { newebpayOfflineParams: { paymentType: type, amt: 1200, codeNo: 'A 1' } };
  const rows = OrderService.getPaymentInfo({
    state,
    paymentRequests: [asText, asFields].map((paymentData, id) => ({ id, paymentData })),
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
])('%s is a payment of the type %s', (providerComputedName, type) => {
  expect(OrderService.getPaymentType({ providerComputedName })).toBe(type);
});

describe('the texts of a shipment', () => {
  const order = { cartMeta: { diningMode: 'dine_in' }, commerceChannel: { id: 1, code: 'ecom' } };

  it('are looked up from the most specific key to the plain one', () => {
    const shipment = {
      id: 1,
      deliveryType: { id: 1, code: 'by_van' },
      courierService: { id: 1, code: 'sf' },
    };
    const variants = 'dineIn ecom.byVan.sf ecom.sf ecom.byVan byVan.sf sf byVan ecom'.split(' ');
    expect(getTranslationKeys('a.b', order, shipment)).toEqual([
      ...variants.map((one) => `a.${one}.b`),
      'a.b',
    ]);
  });

  it('take a group of texts for a missing text', () => {
    const text = createOrderTranslator(order);
    const panel = 'screens.orderDetail.deliveryAddressPanel';
    expect(text(`${panel}.takeAwayTime.title`)).toBe('Dine-In Time');
    expect(text(`${panel}.takeAwayTime`)).toBeUndefined();
  });
});

describe('the description of a shipment', () => {
  const pickupStore = { id: 1, name: 'Tea & Co', meta: { takeAwayTimeEnableImmediateOption: true } };
  const deliveryAddress = { id: 1, formattedAddressLines: ['1 <Main> St', 'Central'] };
  const cart = { physicalStoreId: 1, createdAt: '2025-03-01T09:30' };
  const slot = {
    proposedDeliveryDate: '2025-03-02',
    proposedDeliveryTime: { fromTime: '09:00', toTime: '13:00' },
  };

  it.each<[string, Omit<Shipment, 'id'>, object, RegExp]>([
    [
      'delivery',
      { deliveryAddress, ...slot },
      {},
      /Delivery.*1 &lt;Main&gt; St, Central.*2025 9:00 AM - 1:00 PM/,
    ],
    ['delivery wins over dine-in', { deliveryAddress }, { dineInTableNumber: 1 }, /Delivery.*Tea &amp; Co/],
    ['dine-in', {}, { dineInTableNumber: 12, dineInTableSubNumber: 'B' }, /Dine-In.*Table 12 \(B\).*9:30 AM/],
    [
      'a take-away time that has passed',
      { pickupStore },
      { takeAwayTime: '2025-03-01T09:00' },
      /Take Away.*Now/,
    ],
    ['an unknown dining mode', { pickupStore }, { diningMode: 'picnic' }, /Pick-up Location:/],
    ['nothing known', {}, {}, /^$/],
  ])('%s', (_, shipment, cartMeta, text) => {
    const context = {
      order: { cartMeta },
      cart: 'dineInTableNumber' in cartMeta ? cart : {},
      stores: [pickupStore],
    };
    expect(getShipmentDescription({ id: 1, ...shipment }, context)).toMatch(text);
  });
});
