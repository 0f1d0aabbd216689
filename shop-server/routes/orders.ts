import { canCancel, cancel, decline } from '../state/orders';
import type { Order } from '../state/records';
import { skuView } from '../views/catalogue';
import { orderView } from '../views/orders';
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { notFound, Refusal } from '../wire/errors';
import { list } from '../wire/lists';
import { words } from '../wire/text';

const mine = ({ shop, customer }: Ask) =>
  customer ? shop.orders.filter(({ userId }) => userId === customer.id) : [];

function orderOf(ask: Ask): Order {
  ask.member();
  const { id, ref } = ask.path;
  return found(mine(ask).find((order) => (ref ? order.referenceNumber === ref : order.id === Number(id))));
}

function change(ask: Ask) {
  const order = orderOf(ask);
  const action = ask.body?.data ?? {};
  if ('__cancel_order' in action) {
    if (!canCancel(order)) {
      throw new Refusal(422, {
        message: words('This order can no longer be cancelled.', '此訂單已不能取消。'),
      });
    }
    cancel(ask.shop, order);
  } else if ('__try_decline_order' in action) {
    decline(ask.shop, order);
  }
  return { order: orderView(order, ask) };
}

/** The order number in a link or in whatever was scanned. */
function namedOrder(ask: Ask) {
  const { referenceNumber, rawData } = ask.body?.data ?? {};
  const text = String(referenceNumber || rawData || '');
  return ask.shop.orders.find((order) => text.split(/[^\w-]+/).includes(order.referenceNumber));
}

/** A table whose order waits for its guests opens as soon as one of them claims it. */
function orderOfTable({ shop, body }: Ask) {
  const text = String(body?.data?.rawData ?? '');
  const table = shop.tables.find(({ code }) => new RegExp(`[?&]u=${code}(&|$)`).test(text));
  if (table?.rule !== 'order to claim') return undefined;
  table.rule = 'open';
  return shop.orders.find(({ referenceNumber }) => referenceNumber === 'OR-TABLE');
}

function claim(ask: Ask) {
  const customer = ask.member();
  const order = namedOrder(ask) ?? orderOfTable(ask);
  if (!order) throw notFound();
  if (order.userId !== null && order.userId !== customer.id) throw new Refusal(70014);
  if (order.claim === 'early') throw new Refusal(70017);
  if (order.claim === 'not imported') throw new Refusal(70018);
  order.userId = customer.id;
  return { order: orderView(order, ask) };
}

/** Every sku that was paid for, once, the newest first. */
function boughtSkus(ask: Ask) {
  const ids = mine(ask)
    .filter(({ paymentState, state }) => paymentState === 'payment_paid' && state !== 'cancelled')
    .flatMap(({ prices }) => prices.groups.map(({ main }) => main.skuId));
  return [...new Set(ids)].flatMap((id) => ask.shop.index.sku.get(id) ?? []);
}

export const orderRoutes: Routes = {
  'GET orders': (ask) => {
    const reference = ask.one('c') === 'cart_reference_number' ? ask.one('q') : undefined;
    const orders = mine(ask).filter((order) => !reference || order.cartReferenceNumber === reference);
    return list(ask, 'orders', orders, (order) => orderView(order, ask));
  },
  'GET orders/:id': (ask) => ({ order: orderView(orderOf(ask), ask) }),
  'GET orders/by_reference_number/:ref': (ask) => ({ order: orderView(orderOf(ask), ask) }),
  'PUT orders/by_reference_number/:ref': change,
  'POST orders/assign_to_customer': claim,
  'GET order_items': (ask) => {
    ask.member();
    return list(ask, 'orderItems', boughtSkus(ask), (sku) => ({ id: sku.id, sku: skuView(sku, ask) }));
  },
};
