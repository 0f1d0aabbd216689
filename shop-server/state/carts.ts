import { randomUUID } from 'node:crypto';
import { deliveryTypesByChannel } from '../seed/delivery';
import { defaultRankCode, getRank } from '../seed/ranks';
import { createNotFoundError, ErrorResponse } from '../wire/errors';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { getBenefits } from './coupons';
import { calculatePrices, type Prices } from './pricing';
import type { Cart, CartShipment, Customer } from './records';
import type { Shop } from './shop';

const createEmptyShipment = (shop: Shop, deliveryType: string): CartShipment => ({
  id: shop.nextId('cartShipment'),
  deliveryType,
  deliveryAddressId: null,
  pickupStoreId: null,
  courierServiceId: null,
  deliveryDate: null,
  deliveryTimeSlotId: null,
});

export function createCart(shop: Shop, channel: string, overrides: Partial<Cart> = {}): Cart {
  const now = shop.clock.now();
  const cart: Cart = {
    id: randomUUID(),
    referenceNumber: `C${shop.nextId('cart')}`,
    channel,
    userId: null,
    state: 'open',
    sourceId: null,
    table: null,
    storeId: null,
    createdAt: now,
    updatedAt: now,
    version: 1,
    lines: [],
    shipment: createEmptyShipment(shop, deliveryTypesByChannel[channel]?.[0] ?? ''),
    coupons: [],
    billingAddressId: null,
    meta: {},
    orderId: null,
    ...overrides,
  };
  shop.carts.push(cart);
  return cart;
}

/**
 * Whether the customer can access the cart. Guest and table carts are open to anyone who has the cart's ID.
 */
export const canAccessCart = (cart: Cart, customer: Customer | undefined) =>
  cart.userId === null || cart.userId === customer?.id;

/**
 * Whether diners have added items to the table's cart since this copy of the cart was created. Paying for the
 * outdated copy would also close the table's cart, and the new items would stay unpaid.
 */
function isOutdatedTableCopy({ carts }: Shop, { table, state, sourceId, lines }: Cart) {
  if (!table || state !== 'isolated') return false;
  const originalCart = carts.find(({ id }) => id === sourceId);
  return Boolean(originalCart?.lines.some((line) => !lines.some(({ id }) => id === line.id)));
}

export function getCart(req: ShopRequest, id = req.pathParams.id): Cart {
  const cart = ensureFound(req.shop.carts.find((item) => item.id === id));
  if (!canAccessCart(cart, req.customer)) throw createNotFoundError();
  if (cart.state === 'closed' || isOutdatedTableCopy(req.shop, cart)) throw new ErrorResponse(21015);
  return cart;
}

export const getCartByShipment = (req: ShopRequest) => {
  const cart = ensureFound(req.shop.carts.find(({ shipment }) => shipment.id === req.getId()));
  return getCart(req, cart.id);
};

/**
 * Adds the signed-in customer to the table's diners. The diner with the highest membership rank determines
 * the cart's prices.
 */
export function addDiner({ shop, customer }: ShopRequest, { id, table }: Cart) {
  const dinerIds = shop.diners.get(id) ?? [];
  if (table && customer && !dinerIds.includes(customer.id)) shop.diners.set(id, [...dinerIds, customer.id]);
}

/**
 * Returns the customer whose membership rank determines the cart's prices: the cart's owner or, at a table,
 * the diner with the highest rank.
 */
export function findConsumer(shop: Shop, cart: Cart): Customer | undefined {
  const dinerIds = shop.diners.get(cart.id) ?? [];
  return shop.users
    .filter(({ id }) => id === cart.userId || dinerIds.includes(id))
    .sort((customer, other) => getRank(other.rank).rankWeight - getRank(customer.rank).rankWeight)[0];
}

export function calculateCartPrices(shop: Shop, cart: Cart): Prices {
  const purchase = {
    channel: cart.channel,
    lines: cart.lines,
    rank: findConsumer(shop, cart)?.rank ?? defaultRankCode,
    courierServiceId: cart.shipment.courierServiceId,
    benefits: [],
  };
  const pricesWithoutBenefits = calculatePrices(shop, purchase);
  const benefits = getBenefits(shop, cart, pricesWithoutBenefits.subtotal);
  return benefits.length ? calculatePrices(shop, { ...purchase, benefits }) : pricesWithoutBenefits;
}

export function updateCartVersion(shop: Shop, cart: Cart) {
  cart.version += 1;
  cart.updatedAt = shop.clock.now();
}

export function getQuantitiesBySku({ groups }: Prices) {
  const quantities = new Map<number, number>();
  for (const { lines } of groups) {
    for (const { line, calculationQuantity } of lines) {
      quantities.set(line.skuId, (quantities.get(line.skuId) ?? 0) + calculationQuantity);
    }
  }
  return quantities;
}

/**
 * Returns the SKUs whose quantity in the cart exceeds their stock level, as pairs of SKU ID and cart
 * quantity.
 */
export const getOversoldQuantities = (shop: Shop, prices: Prices) =>
  [...getQuantitiesBySku(prices)].filter(([skuId, quantity]) => {
    const stockLevel = shop.index.skuById.get(skuId)?.stockLevel;
    return stockLevel !== null && stockLevel !== undefined && stockLevel < quantity;
  });
