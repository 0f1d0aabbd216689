/*
 * Lists the reasons for a return and lets members request returns for their own orders. A request
 * is checked completely before anything is stored; then its lines are split by shipment and the
 * new return requests are added to the order. The response is taken from the order's own JSON, so
 * it has the same form as in the order.
 */
import { getReturnableQuantity, toOrderJson } from '../json/orders';
import { returnReasons } from '../seed/return-reasons';
import type { Order, ReturnRequest } from '../state/records';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

/**
 * Both quantity checks use this error, so an invalid number and an excessive one look the same to
 * the client.
 */
const createQuantityError = () =>
  new ErrorResponse(422, {
    message: defineText('This is more than you can return.', '退貨數量超出可退數量。'),
  });

/**
 * Throws at the first problem and changes nothing, so it must run before any ids are taken.
 */
function checkReturnLines(req: ShopRequest, order: Order, lines: Json[]) {
  if (!lines.length) throw new ErrorResponse(10010);
  const quantityByLineId = new Map<number, number>();
  for (const { orderLineId, quantity, returnRequestReasonId } of lines) {
    // A reason marked for internal use is refused just like an unknown one.
    ensureFound(returnReasons.find(({ id, internalUse }) => id === returnRequestReasonId && !internalUse));
    // Refuses 0, 1.5 and also the string "2", because Number.isInteger is false for strings.
    if (!Number.isInteger(quantity) || quantity < 1) throw createQuantityError();
    // Adds up repeated lines. Two entries of 2 for the same order line count as 4, so they can't
    // pass the limit one by one.
    quantityByLineId.set(orderLineId, (quantityByLineId.get(orderLineId) ?? 0) + quantity);
  }
  for (const [lineId, quantity] of quantityByLineId) {
    const group = ensureFound(order.prices.groups.find(({ mainLine }) => mainLine.id === lineId));
    if (quantity > getReturnableQuantity(req.shop, order, group)) throw createQuantityError();
  }
}

/** Creates one return request per shipment, because customers send each shipment back separately. */
function createReturnRequests(req: ShopRequest) {
  const { shop } = req;
  const { id: userId } = req.requireMember();
  const { orderId, returnRequestLines } = req.getPayload('returnRequest');
  // An order of another customer is treated as not found.
  const order = ensureFound(shop.orders.find((item) => item.id === orderId && item.userId === userId));
  const lines: Json[] = Array.isArray(returnRequestLines) ? returnRequestLines : [];
  checkReturnLines(req, order, lines);
  const newReturnRequests = order.shipments.flatMap((shipment): ReturnRequest[] => {
    const returnedLines = lines.filter(({ orderLineId }) => shipment.lineIds.includes(orderLineId));
    // Shipments without returned lines use up no id.
    if (!returnedLines.length) return [];
    const id = shop.nextId('returnRequest');
    return [
      {
        id,
        referenceNumber: `R${id}`,
        state: 'pending',
        shipmentId: shipment.id,
        lines: returnedLines.map(({ orderLineId, quantity, returnRequestReasonId, remark = '' }) => ({
          id: shop.nextId('returnRequestLine'),
          orderLineId,
          quantity,
          returnRequestReasonId,
          remark: String(remark ?? ''),
        })),
      },
    ];
  });
  // The push must come before the JSON is built, because the response takes the new entries from
  // the end of the list: slice(-2) after adding two.
  order.returnRequests.push(...newReturnRequests);
  return { returnRequests: toOrderJson(order, req).returnRequests.slice(-newReturnRequests.length) };
}

export const returnRoutes: Routes = {
  'GET return_request_reasons': (req) =>
    paginate(req, 'returnRequestReasons', returnReasons, undefined, { pageSize: 4, fixed: true }),
  'POST return_requests': createReturnRequests,
};
