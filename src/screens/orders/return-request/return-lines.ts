import type { ReturnRequestLineInput } from '@/api/endpoints/support';
import type { Order, OrderLine, ReturnRequestReason, Shipment } from '@/core/records';
import { shopTime } from '@/core/shop-clock';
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
        return { key, orderLine, ...UNCHOSEN, ...choices[key] };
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

/** Whether the order has fewer pieces left to return than the form was opened with. */
export function isReturnFiled({ shipments }: Pick<Order, 'shipments'>, entries: readonly ReturnEntry[]) {
  const lines = (shipments ?? []).flatMap(({ orderLines }) => orderLines ?? []);
  return entries.some(({ orderLine }) =>
    lines.some(
      ({ id, returnableQuota }) =>
        id === orderLine.id && (returnableQuota ?? 0) < (orderLine.returnableQuota ?? 0),
    ),
  );
}

/** The last day for a return, counted from the first shipment; empty while that has not been shipped. */
export function returnEndDate([first]: readonly Shipment[], withinDays: unknown) {
  return first?.shippedAt
    ? shopTime(first.shippedAt)
        .add(Number(withinDays) || 0, 'day')
        .format('l')
    : '';
}
