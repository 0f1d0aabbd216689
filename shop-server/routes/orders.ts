import { canCancel, cancel, declineOrder } from '../state/orders';
import type { Order } from '../state/records';
import { skuView } from '../views/catalogue';
import { orderView } from '../views/orders';
import type { Routes } from '../wire/edge';
import { ErrorResponse, notFound } from '../wire/errors';
import { list } from '../wire/lists';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

function mine(req: ShopRequest) {
  const { id } = req.requireMember();
  return req.shop.orders.filter(({ userId }) => userId === id);
}

function orderOf(req: ShopRequest): Order {
  const { id, ref } = req.pathParams;
  return ensureFound(
    mine(req).find((order) => (ref ? order.referenceNumber === ref : order.id === Number(id))),
  );
}

function change(req: ShopRequest) {
  const order = orderOf(req);
  const action = req.body?.data ?? {};
  if ('__cancel_order' in action) {
    if (!canCancel(order)) {
      throw new ErrorResponse(422, {
        message: defineText('This order can no longer be cancelled.', '此訂單已不能取消。'),
      });
    }
    cancel(req.shop, order);
  } else if ('__try_decline_order' in action) {
    declineOrder(req.shop, order);
  }
  return { order: orderView(order, req) };
}

/** The order number in a link or in whatever was scanned. */
function namedOrder(req: ShopRequest) {
  const { referenceNumber, rawData } = req.body?.data ?? {};
  const text = String(referenceNumber || rawData || '');
  return req.shop.orders.find((order) => text.split(/[^\w-]+/).includes(order.referenceNumber));
}

/** A table whose order waits for its guests opens as soon as one of them claims it. */
function orderOfTable({ shop, body }: ShopRequest) {
  const text = String(body?.data?.rawData ?? '');
  const table = shop.tables.find(({ code }) => new RegExp(`[?&]u=${code}(&|$)`).test(text));
  if (table?.rule !== 'order to claim') return undefined;
  table.rule = 'open';
  return shop.orders.find(({ referenceNumber }) => referenceNumber === 'OR-TABLE');
}

function claim(req: ShopRequest) {
  const customer = req.requireMember();
  const order = namedOrder(req) ?? orderOfTable(req);
  if (!order) throw notFound();
  if (order.userId !== null && order.userId !== customer.id) throw new ErrorResponse(70014);
  if (order.claim === 'early') throw new ErrorResponse(70017);
  if (order.claim === 'not imported') throw new ErrorResponse(70018);
  order.userId = customer.id;
  return { order: orderView(order, req) };
}

/** Every sku that was paid for, once, the newest first. */
function boughtSkus(req: ShopRequest) {
  const ids = mine(req)
    .filter(({ paymentState, state }) => paymentState === 'payment_paid' && state !== 'cancelled')
    .flatMap(({ prices }) => prices.groups.map(({ main }) => main.skuId));
  return [...new Set(ids)].flatMap((id) => req.shop.index.sku.get(id) ?? []);
}

export const orderRoutes: Routes = {
  'GET orders': (req) => {
    const reference = req.getParam('c') === 'cart_reference_number' ? req.getParam('q') : undefined;
    const orders = mine(req).filter((order) => !reference || order.cartReferenceNumber === reference);
    return list(req, 'orders', orders, (order) => orderView(order, req));
  },
  'GET orders/:id': (req) => ({ order: orderView(orderOf(req), req) }),
  'GET orders/by_reference_number/:ref': (req) => ({ order: orderView(orderOf(req), req) }),
  'PUT orders/by_reference_number/:ref': change,
  'POST orders/assign_to_customer': claim,
  'GET order_items': (req) =>
    list(req, 'orderItems', boughtSkus(req), (sku) => ({ id: sku.id, sku: skuView(sku, req) })),
};
