import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import { createOrder } from '../state/orders';
import { type Benefit, priceOfPurchase } from '../state/pricing';
import type {
  CartLine,
  CartShipment,
  Order,
  PaymentRequest,
  ReturnRequest,
  ShipmentState,
} from '../state/records';
import type { Shop } from '../state/shop';
import { createStableUuid, defineText } from '../wire/text';

interface Sample {
  /** Days before today and the time of day; for today's orders minutes before now. */
  at: [number, string] | number;
  channel?: string;
  /** Sku code and quantity; add-ons of the line before begin with "+". */
  goods: string;
  state?: Order['state'];
  shipmentState?: ShipmentState;
  /** Payment provider, and the card that was used. */
  paid?: [number, string] | null;
  shipment?: Partial<CartShipment>;
  benefits?: Benefit[];
  more?: (order: Order, shop: Shop) => void;
}

const member = 1;

/** "MUG-37-yellow 2, +ADD-TEA" as cart lines. */
function linesOf(shop: Shop, goods: string): CartLine[] {
  const lines: CartLine[] = [];
  for (const part of goods.split(', ')) {
    const [code = '', quantity = '1'] = part.replace('+', '').split(' ');
    const main = lines.findLast(({ parentIdentifierUuid }) => parentIdentifierUuid === null);
    const addon = part.startsWith('+') && main ? main : undefined;
    const product = shop.index.product.get(shop.index.sku.get(main?.skuId ?? 0)?.productId ?? 0);
    const section = product?.addons.find(({ products }) => products.includes(code));
    const id = shop.nextId('cartLine');
    lines.push({
      id,
      skuId: shop.skus.find((sku) => sku.code === code)?.id ?? 0,
      quantity: Number(quantity),
      groupUuid: addon?.groupUuid ?? createStableUuid('group', id),
      identifierUuid: createStableUuid('line', id),
      parentIdentifierUuid: addon?.identifierUuid ?? null,
      productAddonId: addon ? (section?.id ?? null) : null,
      customerRemark: '',
      placeOrderSequence: null,
    });
  }
  return lines;
}

const home = (deliveryAddressId = 1): Partial<CartShipment> => ({
  deliveryType: 'shipped_from_warehouse',
  deliveryAddressId,
  courierServiceId: 1,
});

const collect = (pickupStoreId: number): Partial<CartShipment> => ({
  deliveryType: 'collect_at_store',
  pickupStoreId,
});

const shipmentStates: Partial<Record<Order['state'], ShipmentState>> = {
  completed: 'delivered',
  cancelled: 'cancelled',
  declined: 'cancelled',
  waiting_for_approval: 'waiting_for_approval',
};

function payment(shop: Shop, order: Order, [providerId, cardType]: [number, string]): PaymentRequest {
  const paid = order.paymentState === 'payment_paid';
  return {
    id: shop.nextId('payment'),
    providerId,
    state: order.state === 'cancelled' ? 'refunded' : paid ? 'completed' : 'pending',
    paidAmount: paid ? order.prices.total : 0,
    errorMessages: [],
    payParams: null,
    offlineParams: null,
    generatePaymentToken: false,
    cardType,
    returnUrl: '',
    locale: 'en-HK',
  };
}

const earlierToday = ({ clock }: Shop, minutes: number) =>
  new Date(Math.max(clock.day(0, '00:00').getTime(), clock.in(-minutes).getTime()));

function addSample(shop: Shop, sample: Sample, given: Partial<Order> = {}) {
  const { at, channel = 'ecom', goods, state = 'completed', paid = [1, 'VISA'], benefits = [] } = sample;
  const createdAt = typeof at === 'number' ? earlierToday(shop, at) : shop.clock.day(-at[0], at[1]);
  const shipment: CartShipment = {
    id: 0,
    deliveryType: 'shipped_from_warehouse',
    deliveryAddressId: null,
    pickupStoreId: null,
    courierServiceId: null,
    deliveryDate: null,
    deliveryTimeSlotId: null,
    ...(sample.shipment ?? home()),
  };
  const prices = priceOfPurchase(shop, {
    channel,
    lines: linesOf(shop, goods),
    rank: 'silver',
    courierServiceId: shipment.courierServiceId,
    benefits,
  });
  const later = (minutes: number) => new Date(createdAt.getTime() + minutes * 60_000);
  const isPaid = !['reserved', 'declined'].includes(state);
  const order = createOrder(
    shop,
    { channel, prices, shipment },
    {
      cartReferenceNumber: `C${shop.nextId('cart')}`,
      userId: member,
      operatorId: member,
      state,
      paymentState: isPaid ? 'payment_paid' : state === 'declined' ? 'payment_cancelled' : 'payment_pending',
      createdAt,
      holdAt: createdAt,
      reservedAt: state === 'reserved' ? later(1) : null,
      confirmedAt: isPaid ? later(2) : null,
      completedAt: state === 'completed' ? later(4000) : null,
      cancelledAt: state === 'cancelled' ? later(90) : null,
      declinedAt: state === 'declined' ? later(15) : null,
      billingAddress: shop.deliveryAddresses.find(({ isBilling }) => isBilling) ?? null,
      ...given,
    },
  );
  if (paid) order.paymentRequests.push(payment(shop, order, paid));
  for (const one of order.shipments) {
    one.state = sample.shipmentState ?? shipmentStates[state] ?? 'pending';
    if (['delivered', 'shipped', 'received'].includes(one.state)) one.shippedAt = later(1440);
  }
  sample.more?.(order, shop);
  return order;
}

const offline =
  (params: string, form: 'fields' | 'text') =>
  (order: Order, { clock }: Shop) => {
    const [request] = order.paymentRequests;
    if (!request) return;
    const text = `${params}&ExpireDate=${dayjs(clock.day(3)).format('YYYY-MM-DD')}`;
    request.offlineParams = form === 'text' ? text : Object.fromEntries(new URLSearchParams(text));
  };

const kitchen = (storeId: number) => ({
  channel: 'take_away',
  shipment: collect(storeId),
  shipmentState: 'received' as const,
});

function freeOfCharge(order: Order) {
  const title = defineText('Gift wrapping', '禮物包裝');
  order.others = [{ title, quantity: 1, unitAmount: 20 }];
  order.prices.discounts = [{ title: defineText('Wrapped for free', '免費包裝'), amount: 20 }];
}

function twoPackages(order: Order, shop: Shop) {
  const [first] = order.shipments;
  const last = first?.lineIds.pop();
  if (first && last) {
    order.shipments.push({ ...first, id: shop.nextId('shipment'), packageNumber: 2, lineIds: [last] });
  }
}

/** Files a return of one piece for each of the order's first lines, with these numbers and states. */
const returned =
  (
    ...requests: [referenceNumber: string, state: ReturnRequest['state'], reasonId: number, remark: string][]
  ) =>
  (order: Order, shop: Shop) => {
    const [shipment] = order.shipments;
    requests.forEach(([referenceNumber, state, returnRequestReasonId, remark], index) => {
      const orderLineId = shipment?.lineIds[index];
      if (!shipment || !orderLineId) return;
      order.returnRequests.push({
        id: shop.nextId('returnRequest'),
        referenceNumber,
        state,
        shipmentId: shipment.id,
        lines: [
          { id: shop.nextId('returnRequestLine'), orderLineId, quantity: 1, returnRequestReasonId, remark },
        ],
      });
    });
  };

const samples: Sample[] = [
  { at: [238, '10:12'], goods: 'MUG-37-yellow 2, BOWL-27-indigo 2' },
  { at: [221, '19:40'], goods: 'TEE-30-sky-M' },
  { at: [205, '12:05'], goods: 'CANDLE-15-moss, NOTEBOOK-26-navy 3' },
  { at: [186, '12:31'], goods: 'NOODLE-01, CAKE-01', ...kitchen(203) },
  { at: [172, '21:18'], goods: 'SOCKS-32-navy-39-42 3' },
  { at: [155, '16:44'], goods: 'PLATE-31-sand 4' },
  { at: [139, '09:20'], goods: 'JUMPER-35-indigo-M, BEANIE-18-coral' },
  { at: [124, '13:02'], goods: 'CURRY-01, COFFEE-51', ...kitchen(201) },
  { at: [110, '20:55'], goods: 'LAMP-33-rust' },
  { at: [95, '11:36'], goods: 'TROUSERS-13-sand-M' },
  { at: [81, '19:10'], goods: 'DUMPLINGS-49 2, TEA-01', ...kitchen(205) },
  { at: [66, '15:27'], goods: 'CUSHION-19-teal 2' },
  {
    at: [52, '10:48'],
    goods: 'CARD-40-teal, UMBRELLA-25-navy',
    more: returned(['R0998', 'closed', 6, ''], ['R0999', 'cancelled', 7, 'I will keep it after all.']),
  },
  { at: [41, '18:03'], goods: 'TEAPOT-17-moss', shipment: collect(103), shipmentState: 'received' },
  {
    at: [33, '14:15'],
    goods: 'BAG-01',
    shipment: collect(101),
    shipmentState: 'received',
    paid: null,
    more: freeOfCharge,
  },
  { at: [28, '22:09'], goods: 'COAT-29-teal-M', state: 'declined' },
  { at: [21, '09:33'], goods: 'GIFTBOX-34', state: 'cancelled' },
  {
    at: [8, '13:14'],
    goods: 'SHIRT-24-sage-M 2, SCARF-22-teal',
    shipmentState: 'delivered',
    more: returned(['R1001', 'pending', 2, 'Too wide at the shoulders.']),
  },
  {
    at: [3, '17:20'],
    goods: 'BLANKET-28-sage',
    state: 'reserved',
    paid: [7, ''],
    more: offline('PaymentType=VACC&BankCode=000&CodeNo=0019000019&Amt=690', 'text'),
  },
  {
    at: [2, '11:52'],
    goods: 'TEAPOT-17-indigo',
    shipment: collect(102),
    state: 'reserved',
    paid: [7, ''],
    more: offline('PaymentType=CVS&Amt=320&CodeNo=LV0020CVS', 'fields'),
  },
  {
    at: [2, '20:41'],
    goods: 'JACKET-12-navy-M, SHIRT-01-white-M 2, VASE-14-rust',
    state: 'confirmed',
    shipmentState: 'shipped',
    benefits: [{ title: defineText('Ten off', '減 $10'), kind: 'amount', value: 10 }],
    more: twoPackages,
  },
  { at: [1, '16:05'], goods: 'LAMP-01-mustard', state: 'confirmed' },
  { at: 95, goods: 'COAT-01-camel-M', state: 'waiting_for_approval', paid: [1, 'MASTER'] },
  {
    at: 60,
    channel: 'dine_in',
    goods: 'SET-LUNCH 2, +ADD-CURRY, +ADD-GREENS, +ADD-DUMPLINGS, +ADD-TEA 2',
    state: 'confirmed',
    shipment: { deliveryType: 'take_home' },
    more: (order) => {
      order.cartMeta = { diningMode: 'dine_in', dineInTableNumber: '12', dineInTableSubNumber: 'B' };
      for (const shipment of order.shipments) shipment.storeId = 201;
    },
  },
  {
    at: 25,
    channel: 'take_away',
    goods: 'NOODLE-01, CURRY-01',
    state: 'confirmed',
    shipment: collect(201),
    shipmentState: 'ready_to_receive',
    more: (order, { clock }) => {
      order.label = defineText('Ready for you', '可以領取');
      order.cartMeta = { diningMode: 'pickup', takeAwayTime: clock.in(20).toISOString() };
      for (const shipment of order.shipments) {
        Object.assign(shipment, {
          ticketNumber: '0025',
          storePickupQrCodeValue: `LV-PICKUP-${randomUUID()}`,
        });
      }
    },
  },
];

const claims: [referenceNumber: string, given: Partial<Order>][] = [
  ['OR-READY', { userId: null }],
  [
    'OR-TABLE',
    { userId: null, channel: 'dine_in', cartMeta: { diningMode: 'dine_in', dineInTableNumber: '8' } },
  ],
  ['OR-OTHER', { userId: 2 }],
  ['OR-EARLY', { userId: null, claim: 'early' }],
  ['OR-IMPORT', { userId: null, claim: 'not imported' }],
];

/** Every Member's orders, oldest first, and some that wait for somebody to claim them. */
export function addSampleOrders(shop: Shop) {
  for (const sample of samples) addSample(shop, sample);
  for (const [referenceNumber, given] of claims) {
    addSample(
      shop,
      { at: [1, '12:40'], goods: 'NOODLES-48, ICEDTEA-52', ...kitchen(201) },
      { referenceNumber, operatorId: null, billingAddress: null, ...given },
    );
  }
}
