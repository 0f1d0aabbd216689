import { randomUUID } from 'node:crypto';
import { isOpenAt } from '../routes/tables';
import { formatPrice } from '../seed/reference';
import { operationReasons } from '../seed/tables';
import { consumerOf, pricesOf } from '../state/carts';
import { createOrder, declineOrder, markPaid, numberOf } from '../state/orders';
import type { Order, ServiceCall, Shipment } from '../state/records';
import type { Shop } from '../state/shop';
import { Redirect, type Routes } from '../wire/edge';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { defineText, escapeHtml, formatAmount, translate } from '../wire/text';
import { button, page, table } from './page';
import { notify } from './push';

type Step = (shop: Shop, order: Order, shipment: Shipment) => void;

/** The steps through which staff move an order. */
const steps: Record<string, Step> = {
  approve({ clock }, order, shipment) {
    Object.assign(order, { state: 'confirmed', confirmedAt: clock.now() });
    shipment.state = 'pending';
  },
  pack(_, __, shipment) {
    shipment.state = 'pack_completed';
  },
  ship({ clock }, _, shipment) {
    Object.assign(shipment, { state: 'shipped', shippedAt: clock.now() });
  },
  ready(_, __, shipment) {
    shipment.state = 'ready_to_receive';
    if (shipment.pickupStoreId !== null) shipment.storePickupQrCodeValue = `LV-PICKUP-${randomUUID()}`;
  },
  hand_over({ clock }, order, shipment) {
    shipment.state = shipment.pickupStoreId === null ? 'delivered' : 'received';
    shipment.shippedAt ??= clock.now();
    Object.assign(order, { state: 'completed', completedAt: clock.now() });
  },
};

function take(req: ShopRequest) {
  const step = ensureFound(steps[req.pathParams.step ?? '']);
  const order = ensureFound(
    req.shop.orders.find(({ referenceNumber }) => referenceNumber === req.pathParams.ref),
  );
  for (const shipment of order.shipments) step(req.shop, order, shipment);
  return new Redirect('/dev/staff', {
    state: order.state,
    shipments: order.shipments.map(({ state }) => state),
  });
}

/** Ends a table's cart; with an order the guests have paid at the till. */
function closeTable({ shop, pathParams: path, body }: ShopRequest) {
  const cart = ensureFound(shop.carts.find(isOpenAt(path.code ?? '')));
  // Whoever is about to pay on the phone must not pay the same bill again.
  const waiting = shop.orders.find(({ id }) => id === cart.orderId);
  if (waiting) declineOrder(shop, waiting);
  cart.state = 'closed';
  if (!body.withOrder) return new Redirect('/dev/staff');
  const order = createOrder(
    shop,
    { channel: cart.channel, prices: pricesOf(shop, cart), shipment: cart.shipment, storeId: cart.storeId },
    {
      cartReferenceNumber: cart.referenceNumber,
      userId: consumerOf(shop, cart)?.id ?? null,
      cartMeta: { ...cart.meta },
    },
  );
  markPaid(shop, order);
  return new Redirect('/dev/staff', { referenceNumber: order.referenceNumber });
}

const onTheWay = {
  title: defineText('Somebody is on the way', '店員正前來'),
  body: defineText('We have seen that you called.', '我們已收到您的呼叫。'),
};

function attend({ shop, pathParams: path }: ShopRequest) {
  const call = ensureFound(shop.calls.find(({ id }) => id === Number(path.id)));
  call.attended = true;
  notify(shop, call, { ...onTheWay, data: { type: 'assistance_request', ...onTheWay } });
  return new Redirect('/dev/staff');
}

const orderRow = (shop: Shop, order: Order) => [
  escapeHtml(order.referenceNumber),
  escapeHtml(numberOf(order)),
  order.channel,
  formatPrice(shop.currencyCode, order.prices.total),
  `${order.state}, ${[...new Set(order.shipments.map(({ state }) => state))].join(', ')}`,
  Object.keys(steps)
    .map((step) => button(`/dev/staff/orders/${order.referenceNumber}/${step}`, step.replace('_', ' ')))
    .join(' '),
];

const callRow = ({ id, assistanceReasonId, assistanceReasonRemark }: ServiceCall) => [
  escapeHtml(
    translate(operationReasons.find((reason) => reason.id === assistanceReasonId)?.name ?? '', false),
  ),
  escapeHtml(assistanceReasonRemark),
  button(`/dev/staff/calls/${id}/attend`, 'On my way'),
];

const isOpen = ({ state }: Order) => ['waiting_for_approval', 'reserved', 'confirmed'].includes(state);

function staffPage({ shop }: ShopRequest) {
  const tables = shop.tables.flatMap(({ code }) => {
    const cart = shop.carts.find(isOpenAt(code));
    return cart ? [{ code, total: pricesOf(shop, cart).total }] : [];
  });
  const calls = shop.calls.filter(({ attended }) => !attended);
  const orders = shop.orders.filter(isOpen);
  const tableRows = tables.map(({ code, total }) => [
    code,
    formatPrice(shop.currencyCode, total),
    `${button(`/dev/staff/tables/${code}/close`, 'Paid at the till', { withOrder: 'true' })} ${button(`/dev/staff/tables/${code}/close`, 'Close without an order')}`,
  ]);
  return page(
    'Staff',
    `<h2>Tables</h2>${table(['Table', 'Total', ''], tableRows)}
    <h2>Service calls</h2>${table(['Call', 'Remark', ''], calls.map(callRow))}
    <h2>Orders</h2>${table(
      ['Order', 'Customer’s number', 'Channel', 'Total', 'State', 'Next'],
      orders.map((order) => orderRow(shop, order)),
    )}`,
    {
      tables: tables.map(({ code, total }) => ({ code, total: formatAmount(total) })),
      calls: calls.map(({ id, cartId, assistanceReasonId }) => ({ id, cartId, assistanceReasonId })),
      orders: orders.map(({ referenceNumber, state }) => ({ referenceNumber, state })),
    },
  );
}

export const staffRoutes: Routes = {
  'GET /dev/staff': staffPage,
  'POST /dev/staff/orders/:ref/:step': take,
  'POST /dev/staff/tables/:code/close': closeTable,
  'POST /dev/staff/calls/:id/attend': attend,
};
