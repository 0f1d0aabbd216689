import { randomUUID } from 'node:crypto';
import { courierServices, offeredTypes, timeSlots } from '../seed/delivery';
import { membershipChannel } from '../seed/reference';
import { deliveryDates } from '../state/cart-actions';
import { cartByShipment, cartOf, getMissingStock, pricesOf, seatCustomer } from '../state/carts';
import { checkMembership, placeOrder } from '../state/orders';
import type { Cart } from '../state/records';
import { cartView, checksumOf, courierView, shipmentFields, validationErrors } from '../views/carts';
import { pointsOf } from '../views/customers';
import { orderView } from '../views/orders';
import { storeView } from '../views/stores';
import { toSnakeCaseKey } from '../wire/convert';
import type { Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import type { ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

/** The cart of a request that must send the checksum that it last saw. */
function checkedCart(req: ShopRequest): Cart {
  const cart = cartOf(req);
  if (cart.orderId !== null) throw new ErrorResponse(20302);
  return cart;
}

const isCurrent = (req: ShopRequest, cart: Cart) =>
  req.getPayload('cart').checksum === checksumOf(req.shop, cart);

function isolate(req: ShopRequest) {
  const cart = checkedCart(req);
  if (!isCurrent(req, cart)) throw new ErrorResponse(30102);
  seatCustomer(req, cart);
  const copy: Cart = {
    ...structuredClone(cart),
    id: randomUUID(),
    sourceId: cart.sourceId ?? cart.id,
    state: 'isolated',
  };
  copy.shipment.id = req.shop.nextId('cartShipment');
  req.shop.carts.push(copy);
  req.shop.diners.set(copy.id, req.shop.diners.get(cart.id) ?? []);
  return { cart: cartView(copy, req) };
}

const missing: Record<string, number> = {
  delivery_address_id: 20603,
  courier_service_id: 20604,
  delivery_date: 20612,
  delivery_time_slot_id: 20614,
  take_away_time: 20614,
  pickup_store_id: 20615,
};

function missingFields(cart: Cart) {
  const chosen = new Map(
    [...Object.entries(cart.shipment), ...Object.entries(cart.meta)].map(([key, value]) => [
      toSnakeCaseKey(key),
      value,
    ]),
  );
  return shipmentFields(cart).requiredFields.filter((name) => !chosen.get(name));
}

/** Every validation error at once. */
function obstacles(req: ShopRequest, cart: Cart): number[] {
  const { shop } = req;
  if (!req.customer) return [20706];
  const store = shop.stores.find(({ id }) => id === (cart.shipment.pickupStoreId ?? cart.storeId));
  return [
    ...(isCurrent(req, cart) ? [] : [30102]),
    ...(cart.lines.length ? [] : [30103]),
    ...(getMissingStock(shop, pricesOf(shop, cart)).length ? [20704] : []),
    ...new Set(missingFields(cart).map((name) => missing[name] as number)),
    ...(store?.checkoutDisabled.includes(cart.channel) ? [30202] : []),
  ];
}

function checkContent(req: ShopRequest, cart: Cart) {
  const { shop } = req;
  const customer = req.requireMember();
  const { id: userId } = customer;
  const prices = pricesOf(shop, cart);
  const refuse = (english: string, chinese: string) =>
    new ErrorResponse(422, { message: defineText(english, chinese) });
  checkMembership(shop, prices, customer);
  if (pointsOf(shop, userId) < prices.points)
    throw refuse('You do not have enough points.', '您的積分不足。');
  if (Object.keys(validationErrors(cart, prices, req)).length) {
    throw refuse('Please resolve the issues in your cart first.', '請先處理購物車內的問題。');
  }
  const billing = shop.deliveryAddresses.find(({ id }) => id === cart.billingAddressId);
  if (cart.billingAddressId !== null && billing?.userId !== userId) {
    throw refuse('Please choose a billing address.', '請選擇賬單地址。');
  }
}

/** A cart gives one order, however many copies were made of it. */
function checkSource({ shop }: ShopRequest, cart: Cart) {
  const source = shop.carts.find(({ id }) => id === cart.sourceId);
  if (source?.state === 'closed') throw new ErrorResponse(21015);
  if (source && source.orderId !== null) throw new ErrorResponse(20302);
}

function checkout(req: ShopRequest) {
  const cart = checkedCart(req);
  checkSource(req, cart);
  if (cart.state !== 'isolated' && cart.channel !== membershipChannel) throw new ErrorResponse(404);
  const codes = obstacles(req, cart);
  const [first] = codes;
  if (first) {
    throw new ErrorResponse(first, {
      sources: codes.map((errorCode) => ({ errorCode, type: 'Cart', id: cart.id })),
    });
  }
  checkContent(req, cart);
  const order = placeOrder(req.shop, cart, req.requireMember().id, req.getPayload('order').meta ?? {});
  return { order: orderView(order, req) };
}

const storeKind = (channel: string) => (channel === 'ecom' ? 'shop' : 'restaurant');

export const checkoutRoutes: Routes = {
  'POST carts/:id/isolate': isolate,
  'POST carts/:id/checkout': checkout,
  'GET cart_shipments/:id/available_courier_services': (req) => {
    const { deliveryType } = cartByShipment(req).shipment;
    const offered = courierServices.filter((service) => service.deliveryType === deliveryType);
    return list(req, 'courierServices', offered, courierView, { pageSize: 99, fixed: true });
  },
  'GET cart_shipments/:id/available_delivery_dates': (req) => {
    cartByShipment(req);
    return list(req, 'dates', deliveryDates(req.shop), undefined, { pageSize: 99, fixed: true });
  },
  'GET cart_shipments/:id/available_delivery_time_slots': (req) => {
    const { deliveryDate } = cartByShipment(req).shipment;
    const slots = deliveryDate ? timeSlots : [];
    return list(req, 'deliveryTimeSlots', slots, ({ id, label }) => ({ id, label }), {
      pageSize: 99,
      fixed: true,
    });
  },
  'GET cart_shipments/:id/available_pickup_stores': (req) => {
    const { channel } = cartByShipment(req);
    const stores = req.shop.stores.filter(({ kind }) => kind === storeKind(channel));
    const pageSize = req.hasParam('page') ? 4 : 99;
    return list(req, 'stores', stores, (store) => storeView(store, req.shop.clock), {
      pageSize,
      fixed: true,
    });
  },
  'GET disable_checkouts': (req) => {
    const store = req.shop.stores.find(({ code }) => code === req.getParam('store_code_eq'));
    const asked = req.getParam('commerce_channel_code_eq');
    const closed = (store?.checkoutDisabled ?? []).filter((code) => !asked || code === asked);
    return list(
      req,
      'disableCheckouts',
      closed.flatMap((code) => (offeredTypes[code] ?? []).map((type) => ({ code, type }))),
      ({ code, type }) => ({ commerceChannel: { code }, deliveryType: { code: type } }),
    );
  },
};
