import { returnReasons } from '../seed/return-reasons';
import type { Order, ReturnRequest } from '../state/records';
import { orderView, returnableQuota } from '../views/orders';
import type { Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

const tooMany = () =>
  new ErrorResponse(422, {
    message: defineText('This is more than you can return.', '退貨數量超出可退數量。'),
  });

function check(req: ShopRequest, order: Order, lines: Json[]) {
  if (!lines.length) throw new ErrorResponse(10010);
  const asked = new Map<number, number>();
  for (const { orderLineId, quantity, returnRequestReasonId } of lines) {
    ensureFound(returnReasons.find(({ id, internalUse }) => id === returnRequestReasonId && !internalUse));
    if (!Number.isInteger(quantity) || quantity < 1) throw tooMany();
    asked.set(orderLineId, (asked.get(orderLineId) ?? 0) + quantity);
  }
  for (const [lineId, quantity] of asked) {
    const group = ensureFound(order.prices.groups.find(({ main }) => main.id === lineId));
    if (quantity > returnableQuota(req.shop, order, group)) throw tooMany();
  }
}

/** Parcels come back one by one, so each shipment gets a request of its own. */
function sendBack(req: ShopRequest) {
  const { shop } = req;
  const { id: userId } = req.requireMember();
  const { orderId, returnRequestLines } = req.getPayload('returnRequest');
  const order = ensureFound(shop.orders.find((one) => one.id === orderId && one.userId === userId));
  const lines: Json[] = Array.isArray(returnRequestLines) ? returnRequestLines : [];
  check(req, order, lines);
  const requests = order.shipments.flatMap((shipment): ReturnRequest[] => {
    const inside = lines.filter(({ orderLineId }) => shipment.lineIds.includes(orderLineId));
    if (!inside.length) return [];
    const id = shop.nextId('returnRequest');
    return [
      {
        id,
        referenceNumber: `R${id}`,
        state: 'pending',
        shipmentId: shipment.id,
        lines: inside.map(({ orderLineId, quantity, returnRequestReasonId, remark = '' }) => ({
          id: shop.nextId('returnRequestLine'),
          orderLineId,
          quantity,
          returnRequestReasonId,
          remark: String(remark ?? ''),
        })),
      },
    ];
  });
  order.returnRequests.push(...requests);
  return { returnRequests: orderView(order, req).returnRequests.slice(-requests.length) };
}

export const returnRoutes: Routes = {
  'GET return_request_reasons': (req) =>
    list(req, 'returnRequestReasons', returnReasons, undefined, { pageSize: 4, fixed: true }),
  'POST return_requests': sendBack,
};
