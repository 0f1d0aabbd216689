import { randomUUID } from 'node:crypto';
import { isOpenAt } from '../routes/tables';
import { operationReasons } from '../seed/tables';
import { consumerOf, pricesOf } from '../state/carts';
import { decline, markPaid, newOrder, numberOf } from '../state/orders';
import type { Order, ServiceCall, Shipment } from '../state/records';
import type { Shop } from '../state/shop';
import { GoTo, type Routes } from '../wire/edge';
import { found, type ShopRequest } from '../wire/shop-request';
import { html, money, say, words } from '../wire/text';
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
  const step = found(steps[req.path.step ?? '']);
  const order = found(req.shop.orders.find(({ referenceNumber }) => referenceNumber === req.path.ref));
  for (const shipment of order.shipments) step(req.shop, order, shipment);
  return new GoTo('/dev/staff', { state: order.state, shipments: order.shipments.map(({ state }) => state) });
}

/** Ends a table's cart; with an order the guests have paid at the till. */
function closeTable({ shop, path, body }: ShopRequest) {
  const cart = found(shop.carts.find(isOpenAt(path.code ?? '')));
  // Whoever is about to pay on the phone must not pay the same bill again.
  const waiting = shop.orders.find(({ id }) => id === cart.orderId);
  if (waiting) decline(shop, waiting);
  cart.state = 'closed';
  if (!body.withOrder) return new GoTo('/dev/staff');
  const order = newOrder(
    shop,
    { channel: cart.channel, prices: pricesOf(shop, cart), shipment: cart.shipment, storeId: cart.storeId },
    {
      cartReferenceNumber: cart.referenceNumber,
      userId: consumerOf(shop, cart)?.id ?? null,
      cartMeta: { ...cart.meta },
    },
  );
  markPaid(shop, order);
  return new GoTo('/dev/staff', { referenceNumber: order.referenceNumber });
}

const onTheWay = {
  title: words('Somebody is on the way', '店員正前來'),
  body: words('We have seen that you called.', '我們已收到您的呼叫。'),
};

function attend({ shop, path }: ShopRequest) {
  const call = found(shop.calls.find(({ id }) => id === Number(path.id)));
  call.attended = true;
  notify(shop, call, { ...onTheWay, data: { type: 'assistance_request', ...onTheWay } });
  return new GoTo('/dev/staff');
}

const orderRow = (order: Order) => [
  html(order.referenceNumber),
  html(numberOf(order)),
  order.channel,
  `HK$${money(order.prices.total)}`,
  `${order.state}, ${[...new Set(order.shipments.map(({ state }) => state))].join(', ')}`,
  Object.keys(steps)
    .map((step) => button(`/dev/staff/orders/${order.referenceNumber}/${step}`, step.replace('_', ' ')))
    .join(' '),
];

const callRow = ({ id, assistanceReasonId, assistanceReasonRemark }: ServiceCall) => [
  html(say(operationReasons.find((reason) => reason.id === assistanceReasonId)?.name ?? '', false)),
  html(assistanceReasonRemark),
  button(`/dev/staff/calls/${id}/attend`, 'On my way'),
];

const isOpen = ({ state }: Order) => ['waiting_for_approval', 'reserved', 'confirmed'].includes(state);

function staffPage({ shop }: ShopRequest) {
  const tables = shop.tables.flatMap(({ code }) => {
    const cart = shop.carts.find(isOpenAt(code));
    return cart ? [{ code, total: money(pricesOf(shop, cart).total) }] : [];
  });
  const calls = shop.calls.filter(({ attended }) => !attended);
  const orders = shop.orders.filter(isOpen);
  const tableRows = tables.map(({ code, total }) => [
    code,
    `HK$${total}`,
    `${button(`/dev/staff/tables/${code}/close`, 'Paid at the till', { withOrder: 'true' })} ${button(`/dev/staff/tables/${code}/close`, 'Close without an order')}`,
  ]);
  return page(
    'Staff',
    `<h2>Tables</h2>${table(['Table', 'Total', ''], tableRows)}
    <h2>Service calls</h2>${table(['Call', 'Remark', ''], calls.map(callRow))}
    <h2>Orders</h2>${table(['Order', 'Customer’s number', 'Channel', 'Total', 'State', 'Next'], orders.map(orderRow))}`,
    {
      tables,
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
