import { findPaymentProvider } from '../seed/payment-providers';
import { membershipChannelCode } from '../seed/reference';
import { ErrorResponse } from '../wire/errors';
import { createStableUuid, defineText, type Text } from '../wire/text';
import { calculateCartPrices, getQuantitiesBySku } from './carts';
import { markCouponsAsUsed, restoreCoupons } from './coupons';
import {
  applyMembershipTier,
  awardPoints,
  isMembershipTierAvailable,
  refundPoints,
  spendPoints,
} from './points';
import type { Prices } from './pricing';
import type {
  Cart,
  CartShipment,
  Customer,
  DeliveryAddress,
  Order,
  PaymentRequest,
  Shipment,
  ShipmentState,
} from './records';
import type { Shop } from './shop';

export const findCustomer = ({ users }: Shop, { userId }: Order) => users.find(({ id }) => id === userId);

function adjustStockLevels(shop: Shop, prices: Prices, direction: 1 | -1) {
  for (const [skuId, quantity] of getQuantitiesBySku(prices)) {
    const sku = shop.index.skuById.get(skuId);
    if (sku && sku.stockLevel !== null) sku.stockLevel += direction * quantity;
  }
}

/**
 * Returns a copy of the first matching address. Orders need a copy, because customers can edit their saved
 * addresses later.
 */
export function copyAddress({ deliveryAddresses }: Shop, isMatch: (address: DeliveryAddress) => boolean) {
  const address = deliveryAddresses.find(isMatch);
  return address ? { ...address } : null;
}

interface OrderContent {
  channel: string;
  prices: Prices;
  shipment: CartShipment;
  storeId?: number | null;
}

function createShipment(shop: Shop, { prices, shipment, storeId = null }: OrderContent): Shipment {
  const { deliveryAddressId, id, ...shipmentFields } = shipment;
  const shipmentId = shop.nextId('shipment');
  return {
    ...shipmentFields,
    id: shipmentId,
    ticketNumber: '',
    packageNumber: 1,
    state: 'pending',
    shippedAt: null,
    deliveryAddress: copyAddress(shop, (address) => address.id === deliveryAddressId),
    storeId: storeId ?? shipmentFields.pickupStoreId,
    storePickupQrCodeValue: '',
    lineIds: prices.groups.map(({ mainLine }) => mainLine.id),
  };
}

export function createOrder(shop: Shop, content: OrderContent, overrides: Partial<Order>): Order {
  const id = shop.nextId('order');
  const order: Order = {
    id,
    uuid: createStableUuid('order', id),
    referenceNumber: `LV${shop.nextId('orderNumber')}`,
    cartReferenceNumber: '',
    externalReferenceNumber: '',
    userId: null,
    operatorId: null,
    channel: content.channel,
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
    prices: content.prices,
    otherItems: [],
    shipments: [createShipment(shop, content)],
    paymentRequests: [],
    returnRequests: [],
    billingAddress: null,
    cartMeta: {},
    meta: {},
    coupons: [],
    claimStatus: 'open',
    ...overrides,
  };
  shop.orders.unshift(order);
  return order;
}

const getOrderedCarts = ({ carts }: Shop, order: Order) =>
  carts.filter(({ orderId }) => orderId === order.id);

/**
 * Places an order for the cart. Locks the cart until the order is paid. If the cart is a copy, this also
 * locks the original cart.
 */
export function placeOrder(shop: Shop, cart: Cart, userId: number, meta: Record<string, unknown>): Order {
  // Copy the lines, so that later cart changes don't affect the order. The cart can change again if the order
  // is declined.
  const prices = calculateCartPrices(shop, { ...cart, lines: cart.lines.map((line) => ({ ...line })) });
  const order = createOrder(
    shop,
    { channel: cart.channel, prices, shipment: cart.shipment, storeId: cart.storeId },
    {
      cartReferenceNumber: cart.referenceNumber,
      userId,
      operatorId: userId,
      billingAddress: copyAddress(shop, ({ id }) => id === cart.billingAddressId),
      cartMeta: { ...cart.meta },
      meta,
      coupons: [...cart.coupons],
    },
  );
  adjustStockLevels(shop, prices, -1);
  markCouponsAsUsed(shop, order, userId);
  cart.state = 'checkout_in_progress';
  for (const item of shop.carts) if (item === cart || item.id === cart.sourceId) item.orderId = order.id;
  if (prices.total === 0) markOrderPaid(shop, order);
  return order;
}

function closeCarts(shop: Shop, order: Order) {
  for (const cart of getOrderedCarts(shop, order)) cart.state = 'closed';
}

const getMembershipTiers = ({ index }: Shop, { groups }: Prices) =>
  groups.flatMap(({ mainLine }) => index.skuById.get(mainLine.skuId)?.membershipTierLogic ?? []);

/** Whether the order contains a membership that isn't available at the customer's current rank. */
const hasUnavailableMembership = (shop: Shop, prices: Prices, customer: Customer) =>
  getMembershipTiers(shop, prices).some((tier) => !isMembershipTierAvailable(tier, customer));

export function assertMembershipAvailable(shop: Shop, prices: Prices, customer: Customer) {
  if (!hasUnavailableMembership(shop, prices, customer)) return;
  const message = defineText('This membership is not on offer to you.', '此會籍並不適用於您。');
  throw new ErrorResponse(422, { message });
}

/**
 * Deducts the points that were spent on a paid order, awards the points that it earned, and activates its
 * memberships.
 */
function applyPointsAndMembership(shop: Shop, order: Order) {
  const customer = findCustomer(shop, order);
  if (!customer) return;
  if (order.prices.points) spendPoints(shop, customer, order.prices.points, getOrderNumber(order));
  const store = shop.stores.find(({ id }) => id === order.shipments[0]?.storeId);
  awardPoints(shop, customer, Math.floor(order.prices.total), store?.code ?? null);
  for (const tier of getMembershipTiers(shop, order.prices)) applyMembershipTier(shop, customer, tier);
  // Decline the customer's unpaid orders for memberships that the new rank no longer allows. Such an order
  // may still be open on another device.
  for (const other of shop.orders) {
    if (other.userId === customer.id && hasUnavailableMembership(shop, other.prices, customer))
      declineOrder(shop, other);
  }
}

export function markOrderPaid(shop: Shop, order: Order, paymentRequest?: PaymentRequest) {
  if (order.paymentState === 'payment_paid') return;
  const now = shop.clock.now();
  Object.assign(order, { paymentState: 'payment_paid', state: 'confirmed', confirmedAt: now });
  if (paymentRequest) Object.assign(paymentRequest, { state: 'completed', paidAmount: order.prices.total });
  closeCarts(shop, order);
  applyPointsAndMembership(shop, order);
}

/** Reserves an order that the customer will pay for later, by bank transfer or in cash. */
export function reserveOrder(shop: Shop, order: Order) {
  Object.assign(order, { state: 'reserved', reservedAt: shop.clock.now() });
  closeCarts(shop, order);
}

export function markPaymentFailed(order: Order, paymentRequest: PaymentRequest, message: Text) {
  order.paymentState = 'payment_failed';
  Object.assign(paymentRequest, { state: 'failed', errorMessages: [message] });
}

function setShipmentStates(order: Order, state: ShipmentState) {
  for (const shipment of order.shipments) shipment.state = state;
}

/** Puts the order's products back in stock, restores its coupons and unlocks its carts. */
function releaseOrder(shop: Shop, order: Order) {
  adjustStockLevels(shop, order.prices, 1);
  restoreCoupons(shop, order);
  setShipmentStates(order, 'cancelled');
  for (const paymentRequest of order.paymentRequests)
    if (paymentRequest.state === 'pending') paymentRequest.state = 'cancelled';
  for (const cart of getOrderedCarts(shop, order)) {
    cart.orderId = null;
    if (cart.state === 'checkout_in_progress') cart.state = 'isolated';
  }
}

/**
 * Whether the customer can cancel the order. Membership and dine-in orders can't be cancelled, because
 * memberships start on payment and diners pay after the meal.
 */
export const canCancelOrder = ({ channel, state, shipments }: Order) =>
  channel !== membershipChannelCode &&
  channel !== 'dine_in' &&
  ['reserved', 'confirmed'].includes(state) &&
  shipments.every((shipment) => shipment.state === 'pending');

export function cancelOrder(shop: Shop, order: Order) {
  releaseOrder(shop, order);
  const customer = findCustomer(shop, order);
  if (customer && order.prices.points && order.paymentState === 'payment_paid') {
    refundPoints(shop, customer, order.prices.points, getOrderNumber(order));
  }
  for (const paymentRequest of order.paymentRequests)
    if (paymentRequest.state === 'completed') paymentRequest.state = 'refunded';
  Object.assign(order, { state: 'cancelled', cancelledAt: shop.clock.now() });
}

/**
 * Declines an unpaid order. Does nothing if the order has been paid or reserved by the time the request
 * arrives.
 */
export function declineOrder(shop: Shop, order: Order) {
  if (order.state !== 'pending' || order.paymentState === 'payment_paid') return;
  releaseOrder(shop, order);
  Object.assign(order, {
    state: 'declined',
    paymentState: 'payment_cancelled',
    declinedAt: shop.clock.now(),
  });
}

/**
 * Returns the order number that customers and staff see: the ticket number or, if there is none, the cart's
 * reference number.
 */
export const getOrderNumber = ({ shipments, cartReferenceNumber }: Order) =>
  shipments.find(({ ticketNumber }) => ticketNumber)?.ticketNumber ?? cartReferenceNumber;

export const isPaidLater = (paymentRequest: PaymentRequest) =>
  findPaymentProvider(paymentRequest.providerId)?.paymentFlow === 'later';
