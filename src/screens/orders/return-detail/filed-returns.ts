import type { Order, ReturnRequestReason } from '@/core/records';
import { getPackageNumber } from '@/helpers/order-labels';

/**
 * Returns the order's return requests. Adds the package number, order lines and reasons if they can be found.
 */
export function getFiledReturns(
  order: Pick<Order, 'shipments' | 'returnRequests'>,
  reasons: readonly ReturnRequestReason[],
) {
  const shipments = order.shipments ?? [];
  return (order.returnRequests ?? []).map(({ id, referenceNumber, state, meta, returnRequestLines }) => {
    const shipment = shipments.find((item) => item.id === meta?.shipmentId);
    return {
      id,
      referenceNumber,
      status:
        state === 'closed' ? ('completed' as const) : state === 'cancelled' ? state : ('submitted' as const),
      packageNumber: shipment && getPackageNumber(shipment, shipments.indexOf(shipment)),
      lines: (returnRequestLines ?? []).map((line) => ({
        ...line,
        orderLine: shipment?.orderLines?.find((item) => item.id === line.orderLineId),
        returnReasonName: reasons.find((reason) => reason.id === line.returnRequestReasonId)?.name,
      })),
    };
  });
}

export type FiledReturn = ReturnType<typeof getFiledReturns>[number];
