/*
 * Turns short order descriptions into full orders in the shop's state. Each seed's item string is
 * parsed into cart lines, the lines are priced, and `createOrder` builds the order from the prices
 * and shipment. Payment requests and shipment states are filled in afterwards, and a seed's own
 * adjustment comes last because it may change either. Ids are drawn from the shop as the seeds are
 * processed, so the order of the seeds affects which ids they get.
 */
import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import { copyAddress, createOrder } from '../state/orders';
import { type Benefit, calculatePrices } from '../state/pricing';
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

/**
 * Whatever a seed leaves out takes the common case: a completed "ecom" order, paid with provider 1
 * and a VISA card, and delivered to the member's home.
 */
interface OrderSeed {
  /** `[days ago, time of day]`, or the number of minutes ago for today's orders. */
  placedAt: [number, string] | number;
  channel?: string;
  /**
   * Comma-separated SKU codes with their quantities, such as "MUG-37-yellow 2". A leading "+" marks an add-on
   * for the main item before it.
   */
  items: string;
  state?: Order['state'];
  /**
   * Takes precedence over the state that would follow from the order's state.
   */
  shipmentState?: ShipmentState;
  /** Payment provider ID and card type. Null if there was nothing to pay. */
  payment?: [number, string] | null;
  /**
   * Replaces the home delivery defaults as a whole instead of merging with them. A store pickup
   * therefore has neither a delivery address nor a courier service.
   */
  shipment?: Partial<CartShipment>;
  benefits?: Benefit[];
  /**
   * Runs after the payment request and the shipment states are in place, so it can read and change
   * both.
   */
  adjustOrder?: (order: Order, shop: Shop) => void;
}

/**
 * Used as both customer and operator of the sample orders, unless the overrides say otherwise.
 */
const memberId = 1;

/** Parses items such as "MUG-37-yellow 2, +ADD-TEA" into cart lines. */
function parseCartLines(shop: Shop, items: string): CartLine[] {
  // Also serves as the memory of the parser: each add-on looks up its main item among the lines
  // collected so far.
  const lines: CartLine[] = [];
  for (const item of items.split(', ')) {
    // "MUG-37-yellow 2" gives the code "MUG-37-yellow" and the quantity "2". "+ADD-TEA" loses its
    // plus sign and, without a number, gets the quantity "1".
    const [code = '', quantity = '1'] = item.replace('+', '').split(' ');
    // Add-on lines have a parent and are skipped here, so several add-ons in a row all attach to
    // the same main item. In "SET-LUNCH 2, +ADD-CURRY, +ADD-GREENS", both add-ons find SET-LUNCH.
    const mainLine = lines.findLast(({ parentIdentifierUuid }) => parentIdentifierUuid === null);
    // An item with a plus sign but no main item before it becomes a main line itself.
    const parentLine = item.startsWith('+') && mainLine ? mainLine : undefined;
    // Goes from the main line's SKU to its product, because the add-on sections are defined on the
    // product.
    const mainProduct = shop.index.productById.get(
      shop.index.skuById.get(mainLine?.skuId ?? 0)?.productId ?? 0,
    );
    // The section is the one that lists the add-on's code. It is looked up for main items too, but
    // only used for lines with a parent.
    const addonSection = mainProduct?.addons.find(({ products }) => products.includes(code));
    // Drawn before the line is built, because both UUIDs are derived from it. An add-on takes over
    // its parent's group UUID, which ties the lines of one set together.
    const id = shop.nextId('cartLine');
    lines.push({
      id,
      skuId: shop.skus.find((sku) => sku.code === code)?.id ?? 0,
      quantity: Number(quantity),
      groupUuid: parentLine?.groupUuid ?? createStableUuid('group', id),
      identifierUuid: createStableUuid('line', id),
      parentIdentifierUuid: parentLine?.identifierUuid ?? null,
      productAddonId: parentLine ? (addonSection?.id ?? null) : null,
      customerRemark: '',
      placeOrderSequence: null,
    });
  }
  return lines;
}

/**
 * Sets the courier service as well, since `addSampleOrder` passes it on to the price calculation.
 */
const createHomeDelivery = (deliveryAddressId = 1): Partial<CartShipment> => ({
  deliveryType: 'shipped_from_warehouse',
  deliveryAddressId,
  courierServiceId: 1,
});

/**
 * Leaves the courier service unset, so prices are calculated with null for it.
 */
const createStorePickup = (pickupStoreId: number): Partial<CartShipment> => ({
  deliveryType: 'collect_at_store',
  pickupStoreId,
});

/**
 * Order states that are not listed, such as "confirmed" and "reserved", fall back to "pending" in
 * `addSampleOrder`.
 */
const shipmentStateByOrderState: Partial<Record<Order['state'], ShipmentState>> = {
  completed: 'delivered',
  cancelled: 'cancelled',
  declined: 'cancelled',
  waiting_for_approval: 'waiting_for_approval',
};

/**
 * Reads the finished order's state, payment state and total, so it can only be called after
 * `createOrder`.
 */
function createPaymentRequest(
  shop: Shop,
  order: Order,
  [providerId, cardType]: [number, string],
): PaymentRequest {
  // Cancelled orders count as paid here: their request becomes "refunded" and keeps the full total
  // as the paid amount. A declined order has the payment state "payment_cancelled", which gives a
  // "pending" request with an amount of 0.
  const isPaid = order.paymentState === 'payment_paid';
  return {
    id: shop.nextId('payment'),
    providerId,
    state: order.state === 'cancelled' ? 'refunded' : isPaid ? 'completed' : 'pending',
    paidAmount: isPaid ? order.prices.total : 0,
    errorMessages: [],
    payParams: null,
    offlineParams: null,
    generatePaymentToken: false,
    cardType,
    returnUrl: '',
    locale: 'en-HK',
  };
}

/** Returns the time `minutesAgo` minutes ago, but never before the start of today. */
const getTimeEarlierToday = ({ clock }: Shop, minutesAgo: number) =>
  new Date(Math.max(clock.daysFromToday(0, '00:00').getTime(), clock.minutesFromNow(-minutesAgo).getTime()));

/**
 * The overrides go to `createOrder` after all other fields, so they win over anything derived from
 * the seed. They don't affect the prices, which are calculated beforehand from the seed alone.
 */
function addSampleOrder(shop: Shop, seed: OrderSeed, overrides: Partial<Order> = {}) {
  // These defaults only replace undefined. A payment of null stays null, and no payment request is
  // created.
  const {
    placedAt,
    channel = 'ecom',
    items,
    state = 'completed',
    payment = [1, 'VISA'],
    benefits = [],
  } = seed;
  // A pair such as [8, '13:14'] means 13:14 eight days ago. A plain 95 means 95 minutes ago, or
  // midnight if today is younger than that.
  const createdAt =
    typeof placedAt === 'number'
      ? getTimeEarlierToday(shop, placedAt)
      : shop.clock.daysFromToday(-placedAt[0], placedAt[1]);
  // Spells out every field as null first, so that the partial shipment of a seed still yields a
  // complete one. The spread must stay last to take effect.
  const shipment: CartShipment = {
    id: 0,
    deliveryType: 'shipped_from_warehouse',
    deliveryAddressId: null,
    pickupStoreId: null,
    courierServiceId: null,
    deliveryDate: null,
    deliveryTimeSlotId: null,
    ...(seed.shipment ?? createHomeDelivery()),
  };
  const prices = calculatePrices(shop, {
    channel,
    lines: parseCartLines(shop, items),
    rank: 'silver',
    courierServiceId: shipment.courierServiceId,
    benefits,
  });
  // Keeps the later timestamps relative to the order's own time. For example, 4000 minutes put
  // completion 2 days, 18 hours and 40 minutes after the order.
  const getTimeAfterOrder = (minutes: number) => new Date(createdAt.getTime() + minutes * 60_000);
  // Every other state counts as paid, including "cancelled" and "waiting_for_approval".
  const isPaid = !['reserved', 'declined'].includes(state);
  const order = createOrder(
    shop,
    { channel, prices, shipment },
    {
      cartReferenceNumber: `C${shop.nextId('cart')}`,
      userId: memberId,
      operatorId: memberId,
      state,
      paymentState: isPaid ? 'payment_paid' : state === 'declined' ? 'payment_cancelled' : 'payment_pending',
      createdAt,
      holdAt: createdAt,
      reservedAt: state === 'reserved' ? getTimeAfterOrder(1) : null,
      confirmedAt: isPaid ? getTimeAfterOrder(2) : null,
      completedAt: state === 'completed' ? getTimeAfterOrder(4000) : null,
      cancelledAt: state === 'cancelled' ? getTimeAfterOrder(90) : null,
      declinedAt: state === 'declined' ? getTimeAfterOrder(15) : null,
      billingAddress: copyAddress(shop, ({ isBilling }) => isBilling),
      ...overrides,
    },
  );
  // Has to follow `createOrder`, and to precede `adjustOrder`, because `addOfflineParams` writes
  // to the first payment request.
  if (payment) order.paymentRequests.push(createPaymentRequest(shop, order, payment));
  for (const orderShipment of order.shipments) {
    // The seed's explicit state comes first, then the one matching the order's state, then
    // "pending".
    orderShipment.state = seed.shipmentState ?? shipmentStateByOrderState[state] ?? 'pending';
    // Only these states get a shipping time, one day (1440 minutes) after the order.
    // "ready_to_receive" gets none.
    if (['delivered', 'shipped', 'received'].includes(orderShipment.state))
      orderShipment.shippedAt = getTimeAfterOrder(1440);
  }
  seed.adjustOrder?.(order, shop);
  return order;
}

/**
 * Adds instructions for paying at a bank or convenience store, as an object (`fields`) or a query string
 * (`text`).
 */
const addOfflineParams =
  (params: string, format: 'fields' | 'text') =>
  (order: Order, { clock }: Shop) => {
    // Only the first request gets the instructions, and an order without one is left as it is.
    const [paymentRequest] = order.paymentRequests;
    if (!paymentRequest) return;
    // Counted from today and not from the order date, so the deadline lies ahead whenever the
    // server is seeded.
    const query = `${params}&ExpireDate=${dayjs(clock.daysFromToday(3)).format('YYYY-MM-DD')}`;
    // As fields, "PaymentType=CVS&Amt=320" becomes an object with the keys `PaymentType` and
    // `Amt`. All values are strings, including the amount "320".
    paymentRequest.offlineParams = format === 'text' ? query : Object.fromEntries(new URLSearchParams(query));
  };

/**
 * Made to be spread into a seed. `as const` keeps the literal type, which `ShipmentState`
 * requires.
 */
const createTakeAwayFields = (storeId: number) => ({
  channel: 'take_away',
  shipment: createStorePickup(storeId),
  shipmentState: 'received' as const,
});

/**
 * The charge of 20 and the discount of 20 cancel each other out, so the total needs no change.
 * Both lists are replaced, so earlier entries would be lost.
 */
function addFreeGiftWrapping(order: Order) {
  const wrappingTitle = defineText('Gift wrapping', '禮物包裝');
  order.otherItems = [{ title: wrappingTitle, quantity: 1, unitAmount: 20 }];
  order.prices.discounts = [{ title: defineText('Wrapped for free', '免費包裝'), amount: 20 }];
}

/**
 * Moves the last line of the first shipment into a second package. With lines for a jacket, shirts
 * and a vase, the vase travels alone. The order needs at least two lines, or the first package
 * ends up empty.
 */
function splitShipment(order: Order, shop: Shop) {
  const [shipment] = order.shipments;
  const lastLineId = shipment?.lineIds.pop();
  if (shipment && lastLineId) {
    // The copy takes over the state and shipping time, which are already set at this point. It
    // needs its own `lineIds`, as the spread would otherwise share the array between both
    // packages.
    order.shipments.push({
      ...shipment,
      id: shop.nextId('shipment'),
      packageNumber: 2,
      lineIds: [lastLineId],
    });
  }
}

/**
 * Adds return requests with one item each. The first request is for the order's first line, the second
 * request for the second line, and so on.
 */
const addReturnRequests =
  (
    ...requests: [referenceNumber: string, state: ReturnRequest['state'], reasonId: number, remark: string][]
  ) =>
  (order: Order, shop: Shop) => {
    const [shipment] = order.shipments;
    requests.forEach(([referenceNumber, state, returnRequestReasonId, remark], index) => {
      // Requests and lines are paired by position, and a request without a matching line is
      // skipped.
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

/**
 * Sorted from oldest to newest, since the orders are added in this sequence. Times are relative,
 * so the history stays equally recent on whatever day it is built.
 */
const orderSeeds: OrderSeed[] = [
  { placedAt: [238, '10:12'], items: 'MUG-37-yellow 2, BOWL-27-indigo 2' },
  { placedAt: [221, '19:40'], items: 'TEE-30-sky-M' },
  { placedAt: [205, '12:05'], items: 'CANDLE-15-moss, NOTEBOOK-26-navy 3' },
  { placedAt: [186, '12:31'], items: 'NOODLE-01, CAKE-01', ...createTakeAwayFields(203) },
  { placedAt: [172, '21:18'], items: 'SOCKS-32-navy-39-42 3' },
  { placedAt: [155, '16:44'], items: 'PLATE-31-sand 4' },
  { placedAt: [139, '09:20'], items: 'JUMPER-35-indigo-M, BEANIE-18-coral' },
  { placedAt: [124, '13:02'], items: 'CURRY-01, COFFEE-51', ...createTakeAwayFields(201) },
  { placedAt: [110, '20:55'], items: 'LAMP-33-rust' },
  { placedAt: [95, '11:36'], items: 'TROUSERS-13-sand-M' },
  { placedAt: [81, '19:10'], items: 'DUMPLINGS-49 2, TEA-01', ...createTakeAwayFields(205) },
  { placedAt: [66, '15:27'], items: 'CUSHION-19-teal 2' },
  {
    placedAt: [52, '10:48'],
    items: 'CARD-40-teal, UMBRELLA-25-navy',
    adjustOrder: addReturnRequests(
      ['R0998', 'closed', 6, ''],
      ['R0999', 'cancelled', 7, 'I will keep it after all.'],
    ),
  },
  {
    placedAt: [41, '18:03'],
    items: 'TEAPOT-17-moss',
    shipment: createStorePickup(103),
    shipmentState: 'received',
  },
  {
    placedAt: [33, '14:15'],
    items: 'BAG-01',
    shipment: createStorePickup(101),
    shipmentState: 'received',
    payment: null,
    adjustOrder: addFreeGiftWrapping,
  },
  { placedAt: [28, '22:09'], items: 'COAT-29-teal-M', state: 'declined' },
  { placedAt: [21, '09:33'], items: 'GIFTBOX-34', state: 'cancelled' },
  {
    placedAt: [8, '13:14'],
    items: 'SHIRT-24-sage-M 2, SCARF-22-teal',
    shipmentState: 'delivered',
    adjustOrder: addReturnRequests(['R1001', 'pending', 2, 'Too wide at the shoulders.']),
  },
  {
    placedAt: [3, '17:20'],
    items: 'BLANKET-28-sage',
    state: 'reserved',
    payment: [7, ''],
    adjustOrder: addOfflineParams('PaymentType=VACC&BankCode=000&CodeNo=0019000019&Amt=690', 'text'),
  },
  {
    placedAt: [2, '11:52'],
    items: 'TEAPOT-17-indigo',
    shipment: createStorePickup(102),
    state: 'reserved',
    payment: [7, ''],
    adjustOrder: addOfflineParams('PaymentType=CVS&Amt=320&CodeNo=LV0020CVS', 'fields'),
  },
  {
    placedAt: [2, '20:41'],
    items: 'JACKET-12-navy-M, SHIRT-01-white-M 2, VASE-14-rust',
    state: 'confirmed',
    shipmentState: 'shipped',
    benefits: [{ title: defineText('Ten off', '減 $10'), kind: 'amount', value: 10 }],
    adjustOrder: splitShipment,
  },
  { placedAt: [1, '16:05'], items: 'LAMP-01-mustard', state: 'confirmed' },
  { placedAt: 95, items: 'COAT-01-camel-M', state: 'waiting_for_approval', payment: [1, 'MASTER'] },
  {
    placedAt: 60,
    channel: 'dine_in',
    items: 'SET-LUNCH 2, +ADD-CURRY, +ADD-GREENS, +ADD-DUMPLINGS, +ADD-TEA 2',
    state: 'confirmed',
    shipment: { deliveryType: 'take_home' },
    // The shipment has no pickup store, so the restaurant is set directly on it.
    adjustOrder: (order) => {
      order.cartMeta = { diningMode: 'dine_in', dineInTableNumber: '12', dineInTableSubNumber: 'B' };
      for (const shipment of order.shipments) shipment.storeId = 201;
    },
  },
  {
    placedAt: 25,
    channel: 'take_away',
    items: 'NOODLE-01, CURRY-01',
    state: 'confirmed',
    shipment: createStorePickup(201),
    shipmentState: 'ready_to_receive',
    // The clock is read when the order is added, so the pickup time is 20 minutes after seeding.
    adjustOrder: (order, { clock }) => {
      order.label = defineText('Ready for you', '可以領取');
      order.cartMeta = { diningMode: 'pickup', takeAwayTime: clock.minutesFromNow(20).toISOString() };
      for (const shipment of order.shipments) {
        Object.assign(shipment, {
          ticketNumber: '0025',
          storePickupQrCodeValue: `LV-PICKUP-${randomUUID()}`,
        });
      }
    },
  },
];

/**
 * The fixed reference numbers make each case easy to address. Three differ only in owner or claim
 * status, while "OR-TABLE" also replaces the take-away channel with a table.
 */
const ordersToClaim: [referenceNumber: string, overrides: Partial<Order>][] = [
  ['OR-READY', { userId: null }],
  [
    'OR-TABLE',
    { userId: null, channel: 'dine_in', cartMeta: { diningMode: 'dine_in', dineInTableNumber: '8' } },
  ],
  ['OR-OTHER', { userId: 2 }],
  ['OR-EARLY', { userId: null, claimStatus: 'early' }],
  ['OR-IMPORT', { userId: null, claimStatus: 'not imported' }],
];

/**
 * Adds the orders of the sample customer "Every Member", oldest first. Also adds orders that belong to nobody
 * or to another customer, for testing how customers add an order to their account.
 */
export function addSampleOrders(shop: Shop) {
  // The member's own orders come first, so that the claimable ones don't affect the ids drawn for
  // them.
  for (const seed of orderSeeds) addSampleOrder(shop, seed);
  for (const [referenceNumber, overrides] of ordersToClaim) {
    // The entry's overrides are spread last, so they can replace these shared values. Operator and
    // billing address are cleared because the defaults would link the order to the sample member.
    addSampleOrder(
      shop,
      { placedAt: [1, '12:40'], items: 'NOODLES-48, ICEDTEA-52', ...createTakeAwayFields(201) },
      { referenceNumber, operatorId: null, billingAddress: null, ...overrides },
    );
  }
}
