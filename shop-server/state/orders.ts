import { providerOf } from '../seed/payment-providers';
import { membershipChannel } from '../seed/reference';
import { ErrorResponse } from '../wire/errors';
import { createStableUuid, defineText, type Text } from '../wire/text';
import { pricesOf, stockNeeded } from './carts';
import { returnCoupons, spendCoupons } from './coupons';
import { applyTier, gainPoints, isOfferedTo, returnPoints, spendPoints } from './points';
import type { Prices } from './pricing';
import type { Cart, CartShipment, Customer, Order, PaymentRequest, Shipment, ShipmentState } from './records';
import type { Shop } from './shop';

export const customerOf = ({ users }: Shop, { userId }: Order) => users.find(({ id }) => id === userId);

function moveStock(shop: Shop, prices: Prices, direction: 1 | -1) {
  for (const [skuId, quantity] of stockNeeded(prices)) {
    const sku = shop.index.sku.get(skuId);
    if (sku && sku.stockLevel !== null) sku.stockLevel += direction * quantity;
  }
}

interface Placing {
  channel: string;
  prices: Prices;
  shipment: CartShipment;
  storeId?: number | null;
}

function newShipment(shop: Shop, { prices, shipment, storeId = null }: Placing): Shipment {
  const { deliveryAddressId, id, ...chosen } = shipment;
  const number = shop.nextId('shipment');
  return {
    ...chosen,
    id: number,
    ticketNumber: '',
    packageNumber: 1,
    state: 'pending',
    shippedAt: null,
    deliveryAddress: shop.deliveryAddresses.find((address) => address.id === deliveryAddressId) ?? null,
    storeId: storeId ?? chosen.pickupStoreId,
    storePickupQrCodeValue: '',
    lineIds: prices.groups.map(({ main }) => main.id),
  };
}

export function createOrder(shop: Shop, placing: Placing, given: Partial<Order>): Order {
  const id = shop.nextId('order');
  const order: Order = {
    id,
    uuid: createStableUuid('order', id),
    referenceNumber: `LV${shop.nextId('orderNumber')}`,
    cartReferenceNumber: '',
    externalReferenceNumber: '',
    userId: null,
    operatorId: null,
    channel: placing.channel,
    state: 'pending',
    paymentState: 'payment_pending',
    label: '',
    createdAt: shop.clock.now(),
    holdAt: shop.clock.now(),
    reservedAt: null,
    confirmedAt: null,
    completedAt: null,
    cancelledAt: null,
    declinedAt: null,
    prices: placing.prices,
    others: [],
    shipments: [newShipment(shop, placing)],
    paymentRequests: [],
    returnRequests: [],
    billingAddress: null,
    cartMeta: {},
    meta: {},
    coupons: [],
    claim: 'open',
    ...given,
  };
  shop.orders.unshift(order);
  return order;
}

const cartsOf = ({ carts }: Shop, order: Order) => carts.filter(({ orderId }) => orderId === order.id);

/** Makes the order of an isolated cart; cart and copy wait for its payment. */
export function placeOrder(shop: Shop, cart: Cart, userId: number, meta: Record<string, unknown>): Order {
  // The order keeps lines of its own: the cart may change when the order is declined.
  const prices = pricesOf(shop, { ...cart, lines: cart.lines.map((line) => ({ ...line })) });
  const order = createOrder(
    shop,
    { channel: cart.channel, prices, shipment: cart.shipment, storeId: cart.storeId },
    {
      cartReferenceNumber: cart.referenceNumber,
      userId,
      operatorId: userId,
      billingAddress: shop.deliveryAddresses.find(({ id }) => id === cart.billingAddressId) ?? null,
      cartMeta: { ...cart.meta },
      meta,
      coupons: [...cart.coupons],
    },
  );
  moveStock(shop, prices, -1);
  spendCoupons(shop, order, userId);
  cart.state = 'checkout_in_progress';
  for (const one of shop.carts) if (one === cart || one.id === cart.sourceId) one.orderId = order.id;
  if (prices.total === 0) markPaid(shop, order);
  return order;
}

function closeCarts(shop: Shop, order: Order) {
  for (const cart of cartsOf(shop, order)) cart.state = 'closed';
}

const tiersOf = ({ index }: Shop, { groups }: Prices) =>
  groups.flatMap(({ main }) => index.sku.get(main.skuId)?.membershipTierLogic ?? []);

/** Whether a membership among these goods is not for this customer, who has it already or has got beyond it. */
const hasOutgrown = (shop: Shop, prices: Prices, customer: Customer) =>
  tiersOf(shop, prices).some((tier) => !isOfferedTo(tier, customer));

export function checkMembership(shop: Shop, prices: Prices, customer: Customer) {
  if (!hasOutgrown(shop, prices, customer)) return;
  const message = defineText('This membership is not on offer to you.', '此會籍並不適用於您。');
  throw new ErrorResponse(422, { message });
}

/** Points are taken and given, and a membership begins, with the payment. */
function settle(shop: Shop, order: Order) {
  const customer = customerOf(shop, order);
  if (!customer) return;
  if (order.prices.points) spendPoints(shop, customer, order.prices.points, numberOf(order));
  const store = shop.stores.find(({ id }) => id === order.shipments[0]?.storeId);
  gainPoints(shop, customer, Math.floor(order.prices.total), store?.code ?? null);
  for (const tier of tiersOf(shop, order.prices)) applyTier(shop, customer, tier);
  // Another phone may be about to pay for the same membership.
  for (const other of shop.orders) {
    if (other.userId === customer.id && hasOutgrown(shop, other.prices, customer)) declineOrder(shop, other);
  }
}

export function markPaid(shop: Shop, order: Order, request?: PaymentRequest) {
  if (order.paymentState === 'payment_paid') return;
  const now = shop.clock.now();
  Object.assign(order, { paymentState: 'payment_paid', state: 'confirmed', confirmedAt: now });
  if (request) Object.assign(request, { state: 'completed', paidAmount: order.prices.total });
  closeCarts(shop, order);
  settle(shop, order);
}

/** Paid later, by transfer or in cash. */
export function reserveOrder(shop: Shop, order: Order) {
  Object.assign(order, { state: 'reserved', reservedAt: shop.clock.now() });
  closeCarts(shop, order);
}

export function markFailed(order: Order, request: PaymentRequest, message: Text) {
  order.paymentState = 'payment_failed';
  Object.assign(request, { state: 'failed', errorMessages: [message] });
}

function setShipments(order: Order, state: ShipmentState) {
  for (const shipment of order.shipments) shipment.state = state;
}

function giveBack(shop: Shop, order: Order) {
  moveStock(shop, order.prices, 1);
  returnCoupons(shop, order);
  setShipments(order, 'cancelled');
  for (const request of order.paymentRequests) if (request.state === 'pending') request.state = 'cancelled';
  for (const cart of cartsOf(shop, order)) {
    cart.orderId = null;
    if (cart.state === 'checkout_in_progress') cart.state = 'isolated';
  }
}

/** A membership begins with its payment, and a meal at a table has been eaten by then. */
export const canCancel = ({ channel, state, shipments }: Order) =>
  channel !== membershipChannel &&
  channel !== 'dine_in' &&
  ['reserved', 'confirmed'].includes(state) &&
  shipments.every((shipment) => shipment.state === 'pending');

export function cancel(shop: Shop, order: Order) {
  giveBack(shop, order);
  const customer = customerOf(shop, order);
  if (customer && order.prices.points && order.paymentState === 'payment_paid') {
    returnPoints(shop, customer, order.prices.points, numberOf(order));
  }
  for (const request of order.paymentRequests) if (request.state === 'completed') request.state = 'refunded';
  Object.assign(order, { state: 'cancelled', cancelledAt: shop.clock.now() });
}

/** Leaves a paid or reserved order as it is, so that a late decline does no harm. */
export function declineOrder(shop: Shop, order: Order) {
  if (order.state !== 'pending' || order.paymentState === 'payment_paid') return;
  giveBack(shop, order);
  Object.assign(order, {
    state: 'declined',
    paymentState: 'payment_cancelled',
    declinedAt: shop.clock.now(),
  });
}

/** The number by which customer and staff know an order. */
export const numberOf = ({ shipments, cartReferenceNumber }: Order) =>
  shipments.find(({ ticketNumber }) => ticketNumber)?.ticketNumber ?? cartReferenceNumber;

export const isPaidLater = (request: PaymentRequest) => providerOf(request.providerId)?.runs === 'later';
