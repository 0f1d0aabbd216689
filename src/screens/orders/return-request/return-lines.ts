import type { ReturnRequestLineInput } from '@/api/endpoints/support';
import type { Order, OrderLine, ReturnRequestReason, Shipment } from '@/core/records';
import { toShopTime } from '@/core/shop-clock';
import { getPackageNumber } from '@/helpers/order-labels';

export interface ReturnChoice {
  needReturn: boolean;
  returnQuantity: number;
  returnReason?: ReturnRequestReason;
  returnRemarks: string;
}

export interface ReturnEntry extends ReturnChoice {
  /** Unique across all packages. */
  key: string;
  orderLine: OrderLine;
}

export type ReturnChoices = Record<string, Partial<ReturnChoice>>;

const DEFAULT_RETURN_CHOICE: ReturnChoice = { needReturn: false, returnQuantity: 1, returnRemarks: '' };

/** Returns every package with its returnable lines and the customer's choices for them. */
export const getReturnPackages = (shipments: readonly Shipment[], choices: ReturnChoices) =>
  shipments.map((shipment, index) => ({
    id: shipment.id,
    packageNumber: getPackageNumber(shipment, index),
    entries: (shipment.orderLines ?? [])
      .filter(({ returnableQuota }) => (returnableQuota ?? 0) > 0)
      .map((orderLine): ReturnEntry => {
        const key = `${shipment.id}/${orderLine.id}`;
        const choice = { ...DEFAULT_RETURN_CHOICE, ...choices[key] };
        // Limit the quantity, because another return may have reduced the number of returnable pieces.
        const returnQuantity = Math.min(choice.returnQuantity, orderLine.returnableQuota ?? 0);
        return { key, orderLine, ...choice, returnQuantity };
      }),
  }));

export const lacksReason = ({ needReturn, returnReason }: ReturnChoice) => needReturn && !returnReason;

export const toReturnRequestLines = (entries: readonly ReturnEntry[]): ReturnRequestLineInput[] =>
  entries
    .filter(({ needReturn }) => needReturn)
    .map(({ orderLine, returnQuantity, returnReason, returnRemarks }) => ({
      orderLineId: orderLine.id,
      quantity: returnQuantity,
      returnRequestReasonId: returnReason?.id,
      remark: returnRemarks.trim().replace(/\n{2,}/g, '\n\n'),
    }));

/**
 * Returns whether the server has filed the return. If so, the returnable quantity of each selected line has
 * dropped by at least the selected quantity.
 */
export function isReturnFiled({ shipments }: Pick<Order, 'shipments'>, entries: readonly ReturnEntry[]) {
  const lines = (shipments ?? []).flatMap(({ orderLines }) => orderLines ?? []);
  return entries
    .filter(({ needReturn }) => needReturn)
    .every(({ orderLine, returnQuantity }) =>
      lines.some(
        ({ id, returnableQuota }) =>
          id === orderLine.id && (returnableQuota ?? 0) <= (orderLine.returnableQuota ?? 0) - returnQuantity,
      ),
    );
}

/**
 * Formats the deadline for returns, counted from the day on which the first shipment was sent. Returns an
 * empty string if the first shipment has not been sent yet.
 */
export function formatReturnDeadline([firstShipment]: readonly Shipment[], returnPeriodDays: unknown) {
  return firstShipment?.shippedAt
    ? toShopTime(firstShipment.shippedAt)
        .add(Number(returnPeriodDays) || 0, 'day')
        .format('l')
    : '';
}
