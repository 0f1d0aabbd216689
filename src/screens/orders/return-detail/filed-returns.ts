import type { Order, ReturnRequestReason } from '@/core/records';
import { getPackageNumber } from '@/helpers/order-labels';

/** The order's return requests, joined with their packages, order lines and reasons as far as these are known. */
export function filedReturns(
  order: Pick<Order, 'shipments' | 'returnRequests'>,
  reasons: readonly ReturnRequestReason[],
) {
  const shipments = order.shipments ?? [];
  return (order.returnRequests ?? []).map(({ id, referenceNumber, state, meta, returnRequestLines }) => {
    const shipment = shipments.find((one) => one.id === meta?.shipmentId);
    return {
      id,
      referenceNumber,
      status:
        state === 'closed' ? ('completed' as const) : state === 'cancelled' ? state : ('submitted' as const),
      packageNumber: shipment && getPackageNumber(shipment, shipments.indexOf(shipment)),
      lines: (returnRequestLines ?? []).map((line) => ({
        ...line,
        orderLine: shipment?.orderLines?.find((one) => one.id === line.orderLineId),
        returnReasonName: reasons.find((one) => one.id === line.returnRequestReasonId)?.name,
      })),
    };
  });
}

export type FiledReturn = ReturnType<typeof filedReturns>[number];
