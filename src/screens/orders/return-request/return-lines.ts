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
  /** Names the entry among those of all packages. */
  key: string;
  orderLine: OrderLine;
}

export type ReturnChoices = Record<string, Partial<ReturnChoice>>;

const UNCHOSEN: ReturnChoice = { needReturn: false, returnQuantity: 1, returnRemarks: '' };

/** Every package with its returnable lines and what the customer has chosen for them. */
export const returnPackages = (shipments: readonly Shipment[], choices: ReturnChoices) =>
  shipments.map((shipment, index) => ({
    id: shipment.id,
    packageNumber: getPackageNumber(shipment, index),
    entries: (shipment.orderLines ?? [])
      .filter(({ returnableQuota }) => (returnableQuota ?? 0) > 0)
      .map((orderLine): ReturnEntry => {
        const key = `${shipment.id}/${orderLine.id}`;
        const choice = { ...UNCHOSEN, ...choices[key] };
        // Fewer pieces may be left than when the customer chose.
        const returnQuantity = Math.min(choice.returnQuantity, orderLine.returnableQuota ?? 0);
        return { key, orderLine, ...choice, returnQuantity };
      }),
  }));

export const lacksReason = ({ needReturn, returnReason }: ReturnChoice) => needReturn && !returnReason;

export const requestLines = (entries: readonly ReturnEntry[]): ReturnRequestLineInput[] =>
  entries
    .filter(({ needReturn }) => needReturn)
    .map(({ orderLine, returnQuantity, returnReason, returnRemarks }) => ({
      orderLineId: orderLine.id,
      quantity: returnQuantity,
      returnRequestReasonId: returnReason?.id,
      remark: returnRemarks.trim().replace(/\n{2,}/g, '\n\n'),
    }));

/** Whether the pieces that the customer wants to return have gone from what can still be returned. */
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

/** The last day for a return, counted from the first shipment; empty while that has not been shipped. */
export function returnEndDate([first]: readonly Shipment[], withinDays: unknown) {
  return first?.shippedAt
    ? toShopTime(first.shippedAt)
        .add(Number(withinDays) || 0, 'day')
        .format('l')
    : '';
}
