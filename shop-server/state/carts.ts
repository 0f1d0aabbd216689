import { randomUUID } from 'node:crypto';
import { offeredTypes } from '../seed/delivery';
import { defaultRank, rankOf } from '../seed/ranks';
import { ErrorResponse, notFound } from '../wire/errors';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { benefitsOf } from './coupons';
import { type Prices, priceOfPurchase } from './pricing';
import type { Cart, CartShipment, Customer } from './records';
import type { Shop } from './shop';

const emptyShipment = (shop: Shop, deliveryType: string): CartShipment => ({
  id: shop.nextId('cartShipment'),
  deliveryType,
  deliveryAddressId: null,
  pickupStoreId: null,
  courierServiceId: null,
  deliveryDate: null,
  deliveryTimeSlotId: null,
});

export function createCart(shop: Shop, channel: string, given: Partial<Cart> = {}): Cart {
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
    shipment: emptyShipment(shop, offeredTypes[channel]?.[0] ?? ''),
    coupons: [],
    billingAddressId: null,
    meta: {},
    orderId: null,
    ...given,
  };
  shop.carts.push(cart);
  return cart;
}

/** A guest's cart opens to whoever knows its id, a table's too, a member's to that member. */
export const mayUse = (cart: Cart, customer: Customer | undefined) =>
  cart.userId === null || cart.userId === customer?.id;

/** Paying a copy closes the table, so a copy without the table's latest dishes must not be paid. */
function isOutdatedBill({ carts }: Shop, { table, state, sourceId, lines }: Cart) {
  if (!table || state !== 'isolated') return false;
  const source = carts.find(({ id }) => id === sourceId);
  return Boolean(source?.lines.some((line) => !lines.some(({ id }) => id === line.id)));
}

export function cartOf(req: ShopRequest, id = req.pathParams.id): Cart {
  const cart = ensureFound(req.shop.carts.find((one) => one.id === id));
  if (!mayUse(cart, req.customer)) throw notFound();
  if (cart.state === 'closed' || isOutdatedBill(req.shop, cart)) throw new ErrorResponse(21015);
  return cart;
}

export const cartByShipment = (req: ShopRequest) => {
  const cart = ensureFound(req.shop.carts.find(({ shipment }) => shipment.id === req.getId()));
  return cartOf(req, cart.id);
};

/** Reading or isolating a table's cart seats the customer there, which may raise the table's rank. */
export function seatCustomer({ shop, customer }: ShopRequest, { id, table }: Cart) {
  const diners = shop.diners.get(id) ?? [];
  if (table && customer && !diners.includes(customer.id)) shop.diners.set(id, [...diners, customer.id]);
}

/** Who the prices are made for: the owner, at a table the diner with the highest rank. */
export function consumerOf(shop: Shop, cart: Cart): Customer | undefined {
  const diners = shop.diners.get(cart.id) ?? [];
  return shop.users
    .filter(({ id }) => id === cart.userId || diners.includes(id))
    .sort((one, other) => rankOf(other.rank).rankWeight - rankOf(one.rank).rankWeight)[0];
}

export function pricesOf(shop: Shop, cart: Cart): Prices {
  const purchase = {
    channel: cart.channel,
    lines: cart.lines,
    rank: consumerOf(shop, cart)?.rank ?? defaultRank,
    courierServiceId: cart.shipment.courierServiceId,
    benefits: [],
  };
  const full = priceOfPurchase(shop, purchase);
  const benefits = benefitsOf(shop, cart, full.subtotal);
  return benefits.length ? priceOfPurchase(shop, { ...purchase, benefits }) : full;
}

export function touch(shop: Shop, cart: Cart) {
  cart.version += 1;
  cart.updatedAt = shop.clock.now();
}

/** How many of each sku a cart takes from the stock. */
export function stockNeeded({ groups }: Prices) {
  const needed = new Map<number, number>();
  for (const { lines } of groups) {
    for (const { line, calculationQuantity } of lines) {
      needed.set(line.skuId, (needed.get(line.skuId) ?? 0) + calculationQuantity);
    }
  }
  return needed;
}

export const getMissingStock = (shop: Shop, prices: Prices) =>
  [...stockNeeded(prices)].filter(([skuId, quantity]) => {
    const stock = shop.index.sku.get(skuId)?.stockLevel;
    return stock !== null && stock !== undefined && stock < quantity;
  });
