/*
 * Shows customers their orders, cancels or declines them, adds existing orders to an account and
 * lists purchased SKUs. Reading and updating start from `getOwnOrders`, so other customers' orders
 * count as not found. Claiming searches the orders of the whole shop instead, which is why it
 * checks the owner and the claim status before it assigns the order.
 */
import { toSkuJson } from '../json/catalogue';
import { toOrderJson } from '../json/orders';
import { canCancelOrder, cancelOrder, declineOrder } from '../state/orders';
import type { Order } from '../state/records';
import { createNotFoundError, ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

function getOwnOrders(req: ShopRequest) {
  const { id } = req.requireMember();
  return req.shop.orders.filter(({ userId }) => userId === id);
}

function getRequestedOrder(req: ShopRequest): Order {
  // Serves the routes by id and by reference number. The id from the path is converted to a
  // number, because the comparison is strict.
  const { id, ref } = req.pathParams;
  return ensureFound(
    getOwnOrders(req).find((order) => (ref ? order.referenceNumber === ref : order.id === Number(id))),
  );
}

function updateOrder(req: ShopRequest) {
  const order = getRequestedOrder(req);
  const action = req.body?.data ?? {};
  // The presence of the key selects the action, whatever its value. If both keys are sent,
  // cancelling wins. With neither, the order is returned unchanged.
  if ('__cancel_order' in action) {
    if (!canCancelOrder(order)) {
      throw new ErrorResponse(422, {
        message: defineText('This order can no longer be cancelled.', '此訂單已不能取消。'),
      });
    }
    cancelOrder(req.shop, order);
  } else if ('__try_decline_order' in action) {
    declineOrder(req.shop, order);
  }
  return { order: toOrderJson(order, req) };
}

/**
 * Finds the order by its reference number. The request contains either the number itself or scanned text that
 * includes the number, such as a link.
 */
function findOrderByNumber(req: ShopRequest) {
  const { referenceNumber, rawData } = req.body?.data ?? {};
  const scannedText = String(referenceNumber || rawData || '');
  // Compares whole pieces of the text, not substrings. `order?ref=OR-12` splits into `order`,
  // `ref` and `OR-12`, so it finds the order OR-12 but not OR-1.
  return req.shop.orders.find((order) => scannedText.split(/[^\w-]+/).includes(order.referenceNumber));
}

/**
 * If customers have to add the scanned table's existing order to their account before they can order there,
 * opens the table and returns this order.
 */
function claimTableOrder({ shop, body }: ShopRequest) {
  const scannedText = String(body?.data?.rawData ?? '');
  // The code has to fill the whole `u` parameter: `?u=T1&x=2` matches the table T1, but `?u=T12`
  // doesn't.
  const table = shop.tables.find(({ code }) => new RegExp(`[?&]u=${code}(&|$)`).test(scannedText));
  if (table?.access !== 'order to claim') return undefined;
  // Once the table is open, further scans return undefined here, so the order is handed out by
  // only one scan.
  table.access = 'open';
  return shop.orders.find(({ referenceNumber }) => referenceNumber === 'OR-TABLE');
}

function claimOrder(req: ShopRequest) {
  const customer = req.requireMember();
  // The table is only looked up, and possibly opened, if the text contains no known order number.
  const order = findOrderByNumber(req) ?? claimTableOrder(req);
  if (!order) throw createNotFoundError();
  // An order without an owner can be claimed by anyone signed in. Claiming an order that the
  // customer already owns passes this check too.
  if (order.userId !== null && order.userId !== customer.id) throw new ErrorResponse(70014);
  if (order.claimStatus === 'early') throw new ErrorResponse(70017);
  if (order.claimStatus === 'not imported') throw new ErrorResponse(70018);
  order.userId = customer.id;
  return { order: toOrderJson(order, req) };
}

/**
 * Returns the SKUs that the customer has paid for, without duplicates. The most recent purchases come first.
 */
function getPurchasedSkus(req: ShopRequest) {
  // Nothing is sorted here, so the sequence of the result is that of `shop.orders`.
  const ids = getOwnOrders(req)
    .filter(({ paymentState, state }) => paymentState === 'payment_paid' && state !== 'cancelled')
    .flatMap(({ prices }) => prices.groups.map(({ mainLine }) => mainLine.skuId));
  // A set keeps the first occurrence of each id, so 7, 3, 7 becomes 7, 3. Ids that are missing
  // from the index are dropped, because `flatMap` flattens the empty array away.
  return [...new Set(ids)].flatMap((id) => req.shop.index.skuById.get(id) ?? []);
}

export const orderRoutes: Routes = {
  'GET orders': (req) => {
    // `q` only counts as a cart reference if `c` says so. Otherwise, the list isn't filtered.
    const cartReference = req.getParam('c') === 'cart_reference_number' ? req.getParam('q') : undefined;
    const orders = getOwnOrders(req).filter(
      (order) => !cartReference || order.cartReferenceNumber === cartReference,
    );
    return paginate(req, 'orders', orders, (order) => toOrderJson(order, req));
  },
  'GET orders/:id': (req) => ({ order: toOrderJson(getRequestedOrder(req), req) }),
  'GET orders/by_reference_number/:ref': (req) => ({ order: toOrderJson(getRequestedOrder(req), req) }),
  'PUT orders/by_reference_number/:ref': updateOrder,
  'POST orders/assign_to_customer': claimOrder,
  'GET order_items': (req) =>
    paginate(req, 'orderItems', getPurchasedSkus(req), (sku) => ({ id: sku.id, sku: toSkuJson(sku, req) })),
};
