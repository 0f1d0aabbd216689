import { randomUUID } from 'node:crypto';
import { courierServices, offeredTypes, timeSlots } from '../seed/delivery';
import { membershipChannel } from '../seed/reference';
import { deliveryDates } from '../state/cart-actions';
import { cartByShipment, cartOf, lacksStock, pricesOf, sitDown } from '../state/carts';
import { checkMembership, placeOrder } from '../state/orders';
import type { Cart } from '../state/records';
import { cartView, checksumOf, courierView, shipmentFields, validationErrors } from '../views/carts';
import { pointsOf } from '../views/customers';
import { orderView } from '../views/orders';
import { storeView } from '../views/stores';
import type { Ask } from '../wire/ask';
import { snakeCase } from '../wire/convert';
import type { Routes } from '../wire/edge';
import { Refusal } from '../wire/errors';
import { list } from '../wire/lists';
import { words } from '../wire/text';

/** The cart of a request that must send the checksum that it last saw. */
function checkedCart(ask: Ask): Cart {
  const cart = cartOf(ask);
  if (cart.orderId !== null) throw new Refusal(20302);
  return cart;
}

const isCurrent = (ask: Ask, cart: Cart) => ask.sent('cart').checksum === checksumOf(ask.shop, cart);

function isolate(ask: Ask) {
  const cart = checkedCart(ask);
  if (!isCurrent(ask, cart)) throw new Refusal(30102);
  sitDown(ask, cart);
  const copy: Cart = {
    ...structuredClone(cart),
    id: randomUUID(),
    sourceId: cart.sourceId ?? cart.id,
    state: 'isolated',
  };
  copy.shipment.id = ask.shop.nextId('cartShipment');
  ask.shop.carts.push(copy);
  ask.shop.diners.set(copy.id, ask.shop.diners.get(cart.id) ?? []);
  return { cart: cartView(copy, ask) };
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
      snakeCase(key),
      value,
    ]),
  );
  return shipmentFields(cart).requiredFields.filter((name) => !chosen.get(name));
}

/** Every validation error at once. */
function obstacles(ask: Ask, cart: Cart): number[] {
  const { shop } = ask;
  if (!ask.customer) return [20706];
  const store = shop.stores.find(({ id }) => id === (cart.shipment.pickupStoreId ?? cart.storeId));
  return [
    ...(isCurrent(ask, cart) ? [] : [30102]),
    ...(cart.lines.length ? [] : [30103]),
    ...(lacksStock(shop, pricesOf(shop, cart)).length ? [20704] : []),
    ...new Set(missingFields(cart).map((name) => missing[name] as number)),
    ...(store?.checkoutDisabled.includes(cart.channel) ? [30202] : []),
  ];
}

function checkContent(ask: Ask, cart: Cart) {
  const { shop } = ask;
  const customer = ask.member();
  const { id: userId } = customer;
  const prices = pricesOf(shop, cart);
  const refuse = (english: string, chinese: string) => new Refusal(422, { message: words(english, chinese) });
  checkMembership(shop, prices, customer);
  if (pointsOf(shop, userId) < prices.points)
    throw refuse('You do not have enough points.', '您的積分不足。');
  if (Object.keys(validationErrors(cart, prices, ask)).length) {
    throw refuse('Please resolve the issues in your cart first.', '請先處理購物車內的問題。');
  }
  const billing = shop.deliveryAddresses.find(({ id }) => id === cart.billingAddressId);
  if (cart.billingAddressId !== null && billing?.userId !== userId) {
    throw refuse('Please choose a billing address.', '請選擇賬單地址。');
  }
}

/** A cart gives one order, however many copies were made of it. */
function checkSource({ shop }: Ask, cart: Cart) {
  const source = shop.carts.find(({ id }) => id === cart.sourceId);
  if (source?.state === 'closed') throw new Refusal(21015);
  if (source && source.orderId !== null) throw new Refusal(20302);
}

function checkout(ask: Ask) {
  const cart = checkedCart(ask);
  checkSource(ask, cart);
  if (cart.state !== 'isolated' && cart.channel !== membershipChannel) throw new Refusal(404);
  const codes = obstacles(ask, cart);
  const [first] = codes;
  if (first) {
    throw new Refusal(first, {
      sources: codes.map((errorCode) => ({ errorCode, type: 'Cart', id: cart.id })),
    });
  }
  checkContent(ask, cart);
  const order = placeOrder(ask.shop, cart, ask.member().id, ask.sent('order').meta ?? {});
  return { order: orderView(order, ask) };
}

const storeKind = (channel: string) => (channel === 'ecom' ? 'shop' : 'restaurant');

export const checkoutRoutes: Routes = {
  'POST carts/:id/isolate': isolate,
  'POST carts/:id/checkout': checkout,
  'GET cart_shipments/:id/available_courier_services': (ask) => {
    const { deliveryType } = cartByShipment(ask).shipment;
    const offered = courierServices.filter((service) => service.deliveryType === deliveryType);
    return list(ask, 'courierServices', offered, courierView, { pageSize: 99, fixed: true });
  },
  'GET cart_shipments/:id/available_delivery_dates': (ask) => {
    cartByShipment(ask);
    return list(ask, 'dates', deliveryDates(ask.shop), undefined, { pageSize: 99, fixed: true });
  },
  'GET cart_shipments/:id/available_delivery_time_slots': (ask) => {
    const { deliveryDate } = cartByShipment(ask).shipment;
    const slots = deliveryDate ? timeSlots : [];
    return list(ask, 'deliveryTimeSlots', slots, ({ id, label }) => ({ id, label }), {
      pageSize: 99,
      fixed: true,
    });
  },
  'GET cart_shipments/:id/available_pickup_stores': (ask) => {
    const { channel } = cartByShipment(ask);
    const stores = ask.shop.stores.filter(({ kind }) => kind === storeKind(channel));
    const pageSize = ask.has('page') ? 4 : 99;
    return list(ask, 'stores', stores, (store) => storeView(store, ask.shop.clock), {
      pageSize,
      fixed: true,
    });
  },
  'GET disable_checkouts': (ask) => {
    const store = ask.shop.stores.find(({ code }) => code === ask.one('store_code_eq'));
    const asked = ask.one('commerce_channel_code_eq');
    const closed = (store?.checkoutDisabled ?? []).filter((code) => !asked || code === asked);
    return list(
      ask,
      'disableCheckouts',
      closed.flatMap((code) => (offeredTypes[code] ?? []).map((type) => ({ code, type }))),
      ({ code, type }) => ({ commerceChannel: { code }, deliveryType: { code: type } }),
    );
  },
};
