/*
 * Lets staff move orders along, close tables and answer service calls from one page.
 * renderStaffPage reads the shop state and draws buttons, and each button posts to a handler that
 * changes that state and redirects back to the page. Order buttons are generated from orderSteps,
 * so the page and processOrder share one list of steps. Closing a table can also turn its cart
 * into a paid order, and answering a call sends a notification through notify.
 */
import { randomUUID } from 'node:crypto';
import { isOpenCartOfTable } from '../routes/tables';
import { formatPrice } from '../seed/reference';
import { operationReasons } from '../seed/tables';
import { calculateCartPrices, findConsumer } from '../state/carts';
import { createOrder, declineOrder, getOrderNumber, markOrderPaid } from '../state/orders';
import type { Order, ServiceCall, Shipment } from '../state/records';
import type { Shop } from '../state/shop';
import { Redirect, type Routes } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { defineText, escapeHtml, formatAmount, translate } from '../wire/text';
import { createPage, renderButton, renderTable } from './page';
import { notify } from './push';

/**
 * Runs once per shipment with the same order, so a change to the order must give the right result
 * when it is repeated.
 */
type OrderStep = (shop: Shop, order: Order, shipment: Shipment) => void;

/** The steps in which staff process an order. */
const orderSteps: Record<string, OrderStep> = {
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
    // Only shipments collected in a store get a pickup code. The code is random, so running the
    // step again replaces the earlier one.
    if (shipment.pickupStoreId !== null) shipment.storePickupQrCodeValue = `LV-PICKUP-${randomUUID()}`;
  },
  hand_over({ clock }, order, shipment) {
    // A shipment without a pickup store ends as delivered, and one collected in a store ends as
    // received.
    shipment.state = shipment.pickupStoreId === null ? 'delivered' : 'received';
    // Keeps the time that the ship step recorded and fills it in only if there is none, as for an
    // order that was collected.
    shipment.shippedAt ??= clock.now();
    Object.assign(order, { state: 'completed', completedAt: clock.now() });
  },
};

function processOrder(req: ShopRequest) {
  const step = ensureFound(orderSteps[req.pathParams.step ?? '']);
  const order = ensureFound(
    req.shop.orders.find(({ referenceNumber }) => referenceNumber === req.pathParams.ref),
  );
  // The step does its work per shipment, so an order without shipments comes back unchanged.
  for (const shipment of order.shipments) step(req.shop, order, shipment);
  return new Redirect('/dev/staff', {
    state: order.state,
    shipments: order.shipments.map(({ state }) => state),
  });
}

/**
 * Closes a table's cart. If `withOrder` is set, also creates the order that the diners have paid for at the
 * till.
 */
function closeTable({ shop, pathParams: path, body }: ShopRequest) {
  const cart = ensureFound(shop.carts.find(isOpenCartOfTable(path.code ?? '')));
  // Decline any order that a diner is still paying for in the app, so that the bill is not paid twice.
  const pendingOrder = shop.orders.find(({ id }) => id === cart.orderId);
  if (pendingOrder) declineOrder(shop, pendingOrder);
  cart.state = 'closed';
  // The two buttons on the page differ only in this field: "Paid at the till" sends withOrder as
  // the text true, the other omits it. Without it, the cart is closed and no order is created.
  if (!body.withOrder) return new Redirect('/dev/staff');
  // The order takes its prices from the cart as calculated now. The copy of cart.meta keeps later
  // changes to the cart's own top-level entries out of the order, and userId is null if no
  // consumer is found.
  const order = createOrder(
    shop,
    {
      channel: cart.channel,
      prices: calculateCartPrices(shop, cart),
      shipment: cart.shipment,
      storeId: cart.storeId,
    },
    {
      cartReferenceNumber: cart.referenceNumber,
      userId: findConsumer(shop, cart)?.id ?? null,
      cartMeta: { ...cart.meta },
    },
  );
  // No payment request is passed, unlike in the pay routes, because the money was taken at the
  // till.
  markOrderPaid(shop, order);
  return new Redirect('/dev/staff', { referenceNumber: order.referenceNumber });
}

const serviceCallResponse = {
  title: defineText('Somebody is on the way', '店員正前來'),
  body: defineText('We have seen that you called.', '我們已收到您的呼叫。'),
};

function answerServiceCall({ shop, pathParams: path }: ShopRequest) {
  // A missing or non-numeric ID becomes NaN, which equals no call's ID.
  const serviceCall = ensureFound(shop.serviceCalls.find(({ id }) => id === Number(path.id)));
  // Takes the call off the staff page, which lists only unattended calls.
  serviceCall.attended = true;
  // The call itself serves as the receiver, through its userId and device. A customer gets an
  // inbox message and a push to their devices, while a guest, whose userId is null, is reached
  // only on the device that called.
  notify(shop, serviceCall, {
    ...serviceCallResponse,
    data: { type: 'assistance_request', ...serviceCallResponse },
  });
  return new Redirect('/dev/staff');
}

/**
 * The cells must stay in the order of the headings in renderStaffPage. Shipment states are listed
 * without duplicates, so a confirmed order with two shipped parcels reads "confirmed, shipped".
 * The hand_over step is labelled "hand over".
 */
const renderOrderRow = (shop: Shop, order: Order) => [
  escapeHtml(order.referenceNumber),
  escapeHtml(getOrderNumber(order)),
  order.channel,
  formatPrice(shop.currencyCode, order.prices.total),
  `${order.state}, ${[...new Set(order.shipments.map(({ state }) => state))].join(', ')}`,
  Object.keys(orderSteps)
    .map((step) => renderButton(`/dev/staff/orders/${order.referenceNumber}/${step}`, step.replace('_', ' ')))
    .join(' '),
];

/**
 * A reason ID that is not in the seed data gives an empty cell instead of an error.
 */
const renderServiceCallRow = ({ id, assistanceReasonId, assistanceReasonRemark }: ServiceCall) => [
  escapeHtml(
    translate(operationReasons.find((reason) => reason.id === assistanceReasonId)?.name ?? '', false),
  ),
  escapeHtml(assistanceReasonRemark),
  renderButton(`/dev/staff/calls/${id}/attend`, 'On my way'),
];

/**
 * Orders in other states are left off the page, so one disappears after hand_over marks it
 * completed.
 */
const isInProgress = ({ state }: Order) => ['waiting_for_approval', 'reserved', 'confirmed'].includes(state);

function renderStaffPage({ shop }: ShopRequest) {
  // Returning an empty array drops a table that has no open cart, so only tables with something to
  // close get a row.
  const tables = shop.tables.flatMap(({ code }) => {
    const cart = shop.carts.find(isOpenCartOfTable(code));
    return cart ? [{ code, total: calculateCartPrices(shop, cart).total }] : [];
  });
  const openServiceCalls = shop.serviceCalls.filter(({ attended }) => !attended);
  const orders = shop.orders.filter(isInProgress);
  const tableRows = tables.map(({ code, total }) => [
    code,
    formatPrice(shop.currencyCode, total),
    `${renderButton(`/dev/staff/tables/${code}/close`, 'Paid at the till', { withOrder: 'true' })} ${renderButton(`/dev/staff/tables/${code}/close`, 'Close without an order')}`,
  ]);
  // The record repeats the three lists as plain data, without buttons, for clients that request
  // JSON.
  return createPage(
    'Staff',
    `<h2>Tables</h2>${renderTable(['Table', 'Total', ''], tableRows)}
    <h2>Service calls</h2>${renderTable(['Call', 'Remark', ''], openServiceCalls.map(renderServiceCallRow))}
    <h2>Orders</h2>${renderTable(
      ['Order', 'Customer’s number', 'Channel', 'Total', 'State', 'Next'],
      orders.map((order) => renderOrderRow(shop, order)),
    )}`,
    {
      tables: tables.map(({ code, total }) => ({ code, total: formatAmount(total) })),
      calls: openServiceCalls.map(({ id, cartId, assistanceReasonId }) => ({
        id,
        cartId,
        assistanceReasonId,
      })),
      orders: orders.map(({ referenceNumber, state }) => ({ referenceNumber, state })),
    },
  );
}

export const staffRoutes: Routes = {
  'GET /dev/staff': renderStaffPage,
  'POST /dev/staff/orders/:ref/:step': processOrder,
  'POST /dev/staff/tables/:code/close': closeTable,
  'POST /dev/staff/calls/:id/attend': answerServiceCall,
};
