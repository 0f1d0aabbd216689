import type { Json, Order, Shipment } from '@/core/records';

type OrderNumbers = Pick<
  Order,
  'shipments' | 'cartReferenceNumber' | 'externalReferenceNumber' | 'referenceNumber'
>;

/** Returns the order number that the customer sees, padded to four digits. */
export const getCustomerOrderNo = (number?: string | number | null) =>
  String(number ?? '')
    .trim()
    .padStart(4, '0');

/** Returns the order number that customers and staff use, or an empty string if there is none. */
export function getOrderNumber(order: OrderNumbers): string {
  const orderNumber =
    order.shipments?.find(({ ticketNumber }) => ticketNumber)?.ticketNumber ||
    order.cartReferenceNumber ||
    order.externalReferenceNumber ||
    order.referenceNumber;
  return orderNumber ? getCustomerOrderNo(orderNumber) : '';
}

/** Returns a shipment's package number, or its position (starting at 1) if it has no package number. */
export const getPackageNumber = (shipment: Shipment, index: number) => shipment.packageNumber || index + 1;

/**
 * Returns a table label such as "12 (B)", or an empty string if there is no table. Accepts the `meta` of a
 * cart or the `cartMeta` of an order.
 */
export function getTableLabel(meta?: Record<string, Json> | null): string {
  const subNumber = String(meta?.dineInTableSubNumber ?? '');
  return `${meta?.dineInTableNumber ?? ''}${subNumber && ` (${subNumber})`}`.trim();
}

/**
 * Returns the table code that is stored with the order method, such as "12B". A sub-number that starts with a
 * digit stays in brackets, as in "1 (2)", because "12" would be a different table.
 */
export function getTableCode(meta?: Record<string, Json> | null): string {
  const subNumber = String(meta?.dineInTableSubNumber ?? '');
  return /^\d/.test(subNumber) ? getTableLabel(meta) : `${meta?.dineInTableNumber ?? ''}${subNumber}`;
}
