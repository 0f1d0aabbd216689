/*
 * Takes a cart from review to order and serves the delivery choices on the way. The client first
 * isolates the cart, which makes a separate copy to check out, then picks delivery options for the
 * copy's shipment, and finally checks it out. Both cart steps refuse a cart that already has an
 * order, and both compare the client's checksum with the current one. The order is placed after
 * the state, error code and validation checks have passed.
 */
import { randomUUID } from 'node:crypto';
import {
  getCartChecksum,
  getShipmentFields,
  getValidationErrors,
  toCartJson,
  toCourierJson,
} from '../json/carts';
import { getPointsBalance } from '../json/customers';
import { toOrderJson } from '../json/orders';
import { toStoreJson } from '../json/stores';
import { courierServices, deliveryTimeSlots, deliveryTypesByChannel } from '../seed/delivery';
import { membershipChannelCode } from '../seed/reference';
import { getAvailableDeliveryDates } from '../state/cart-actions';
import {
  addDiner,
  calculateCartPrices,
  getCart,
  getCartByShipment,
  getOversoldQuantities,
} from '../state/carts';
import { assertMembershipAvailable, placeOrder } from '../state/orders';
import type { Cart } from '../state/records';
import { toSnakeCaseKey } from '../wire/convert';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import type { ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

/**
 * Returns the requested cart. Rejects the request if the cart already has an order that is awaiting payment.
 */
function getUnorderedCart(req: ShopRequest): Cart {
  const cart = getCart(req);
  if (cart.orderId !== null) throw new ErrorResponse(20302);
  return cart;
}

/**
 * The checksum shows whether the client saw the cart as it is now. If the cart has changed since,
 * the values differ and the client must reload it.
 */
const hasCurrentChecksum = (req: ShopRequest, cart: Cart) =>
  req.getPayload('cart').checksum === getCartChecksum(req.shop, cart);

function isolateCart(req: ShopRequest) {
  const cart = getUnorderedCart(req);
  if (!hasCurrentChecksum(req, cart)) throw new ErrorResponse(30102);
  addDiner(req, cart);
  const isolatedCart: Cart = {
    ...structuredClone(cart),
    id: randomUUID(),
    sourceId: cart.sourceId ?? cart.id,
    state: 'isolated',
  };
  // The clone still has the original's shipment ID. It needs its own, because the `cart_shipments`
  // routes identify a cart by its shipment.
  isolatedCart.shipment.id = req.shop.nextId('cartShipment');
  req.shop.carts.push(isolatedCart);
  // Diners are stored by cart ID outside the cart, so the clone does not include them. addDiner
  // ran earlier, so the requester is registered on the original by now.
  req.shop.diners.set(isolatedCart.id, req.shop.diners.get(cart.id) ?? []);
  return { cart: toCartJson(isolatedCart, req) };
}

/**
 * Two of the fields share code 20614, which is why getCheckoutErrorCodes removes duplicates.
 */
const errorCodeByMissingField: Record<string, number> = {
  delivery_address_id: 20603,
  courier_service_id: 20604,
  delivery_date: 20612,
  delivery_time_slot_id: 20614,
  take_away_time: 20614,
  pickup_store_id: 20615,
};

/**
 * Looks for required fields in both the shipment and the cart's `meta`. The keys become snake case
 * first, because the required field names are written that way. Null and empty strings count as
 * missing.
 */
function getMissingFields(cart: Cart) {
  const valueByField = new Map(
    [...Object.entries(cart.shipment), ...Object.entries(cart.meta)].map(([key, value]) => [
      toSnakeCaseKey(key),
      value,
    ]),
  );
  return getShipmentFields(cart).requiredFields.filter((name) => !valueByField.get(name));
}

/**
 * Returns an error code for each problem that prevents the checkout. For guests, returns only the error code
 * that asks them to sign in.
 */
function getCheckoutErrorCodes(req: ShopRequest, cart: Cart): number[] {
  const { shop } = req;
  if (!req.customer) return [20706];
  // The chosen pickup store takes precedence over the store of the cart.
  const store = shop.stores.find(({ id }) => id === (cart.shipment.pickupStoreId ?? cart.storeId));
  // Skip the stock check for tables. The server has already checked the stock when the diners ordered.
  const oversoldQuantities = cart.table ? [] : getOversoldQuantities(shop, calculateCartPrices(shop, cart));
  // The order matters, because checkOut reports the first code as the main error. An outdated
  // checksum therefore comes before an empty cart, and both come before missing delivery details.
  return [
    ...(hasCurrentChecksum(req, cart) ? [] : [30102]),
    ...(cart.lines.length ? [] : [30103]),
    ...(oversoldQuantities.length ? [20704] : []),
    ...new Set(getMissingFields(cart).map((name) => errorCodeByMissingField[name] as number)),
    ...(store?.disabledChannels.includes(cart.channel) ? [30202] : []),
  ];
}

/**
 * Makes the checks that answer with a message instead of a record error. A balance equal to the
 * price in points is enough.
 */
function validateCart(req: ShopRequest, cart: Cart) {
  const { shop } = req;
  const customer = req.requireMember();
  const { id: userId } = customer;
  const prices = calculateCartPrices(shop, cart);
  const createError = (english: string, chinese: string) =>
    new ErrorResponse(422, { message: defineText(english, chinese) });
  assertMembershipAvailable(shop, prices, customer);
  if (getPointsBalance(shop, userId) < prices.points)
    throw createError('You do not have enough points.', '您的積分不足。');
  if (Object.keys(getValidationErrors(cart, prices, req)).length) {
    throw createError('Please resolve the issues in your cart first.', '請先處理購物車內的問題。');
  }
  const billingAddress = shop.deliveryAddresses.find(({ id }) => id === cart.billingAddressId);
  // The billing address is optional. If one is set, it must exist and belong to the customer; an
  // ID without a matching address fails too, because its owner is then undefined.
  if (cart.billingAddressId !== null && billingAddress?.userId !== userId) {
    throw createError('Please choose a billing address.', '請選擇賬單地址。');
  }
}

/**
 * Rejects the checkout of a copied cart if the original cart is closed or already has an order. Otherwise,
 * customers could order the same cart twice by checking out several copies.
 */
function checkSourceCart({ shop }: ShopRequest, cart: Cart) {
  // A cart without a source finds nothing here and passes both tests.
  const sourceCart = shop.carts.find(({ id }) => id === cart.sourceId);
  if (sourceCart?.state === 'closed') throw new ErrorResponse(21015);
  if (sourceCart && sourceCart.orderId !== null) throw new ErrorResponse(20302);
}

function checkOut(req: ShopRequest) {
  const cart = getUnorderedCart(req);
  checkSourceCart(req, cart);
  // Carts of the membership channel may be checked out directly. Carts of other channels must be
  // isolated first.
  if (cart.state !== 'isolated' && cart.channel !== membershipChannelCode) throw new ErrorResponse(404);
  const errorCodes = getCheckoutErrorCodes(req, cart);
  const [firstErrorCode] = errorCodes;
  if (firstErrorCode) {
    // The response has the first code as its main error and lists every code found in
    // `recordErrors`.
    throw new ErrorResponse(firstErrorCode, {
      recordErrors: errorCodes.map((errorCode) => ({ errorCode, type: 'Cart', id: cart.id })),
    });
  }
  validateCart(req, cart);
  const order = placeOrder(req.shop, cart, req.requireMember().id, req.getPayload('order').meta ?? {});
  return { order: toOrderJson(order, req) };
}

const getStoreKind = (channel: string) => (channel === 'ecom' ? 'shop' : 'restaurant');

export const checkoutRoutes: Routes = {
  'POST carts/:id/isolate': isolateCart,
  'POST carts/:id/checkout': checkOut,
  'GET cart_shipments/:id/available_courier_services': (req) => {
    const { deliveryType } = getCartByShipment(req).shipment;
    const availableServices = courierServices.filter((service) => service.deliveryType === deliveryType);
    return paginate(req, 'courierServices', availableServices, toCourierJson, { pageSize: 99, fixed: true });
  },
  'GET cart_shipments/:id/available_delivery_dates': (req) => {
    // Makes the same lookup as the neighbouring routes, although the dates themselves do not
    // depend on the cart.
    getCartByShipment(req);
    return paginate(req, 'dates', getAvailableDeliveryDates(req.shop), undefined, {
      pageSize: 99,
      fixed: true,
    });
  },
  'GET cart_shipments/:id/available_delivery_time_slots': (req) => {
    const { deliveryDate } = getCartByShipment(req).shipment;
    // Time slots depend on a date, so the list stays empty until the shipment has one.
    const slots = deliveryDate ? deliveryTimeSlots : [];
    return paginate(req, 'deliveryTimeSlots', slots, ({ id, label }) => ({ id, label }), {
      pageSize: 99,
      fixed: true,
    });
  },
  'GET cart_shipments/:id/available_pickup_stores': (req) => {
    const { channel } = getCartByShipment(req);
    const stores = req.shop.stores.filter(({ kind }) => kind === getStoreKind(channel));
    // Clients that ask for a page get 4 stores at a time. Others get up to 99 at once.
    const pageSize = req.hasParam('page') ? 4 : 99;
    return paginate(req, 'stores', stores, (store) => toStoreJson(store, req.shop.clock), {
      pageSize,
      fixed: true,
    });
  },
  'GET disable_checkouts': (req) => {
    const store = req.shop.stores.find(({ code }) => code === req.getParam('store_code_eq'));
    const requestedChannel = req.getParam('commerce_channel_code_eq');
    const disabledChannels = (store?.disabledChannels ?? []).filter(
      (code) => !requestedChannel || code === requestedChannel,
    );
    // Returns one entry for each pair of channel and delivery type. A disabled channel with two
    // delivery types gives two entries, and an unknown store gives none.
    return paginate(
      req,
      'disableCheckouts',
      disabledChannels.flatMap((code) =>
        (deliveryTypesByChannel[code] ?? []).map((type) => ({ code, type })),
      ),
      ({ code, type }) => ({ commerceChannel: { code }, deliveryType: { code: type } }),
    );
  },
};
