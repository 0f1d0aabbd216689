import type { Json, Order, Shipment } from '@/core/records';
import { getCustomerOrderNo } from './stock';

type OrderNumbers = Pick<
  Order,
  'shipments' | 'cartReferenceNumber' | 'externalReferenceNumber' | 'referenceNumber'
>;

/** Returns the order number that customers and staff use, or an empty string if there is none. */
export function getOrderNumber(order: OrderNumbers): string {
  const number =
    order.shipments?.find(({ ticketNumber }) => ticketNumber)?.ticketNumber ||
    order.cartReferenceNumber ||
    order.externalReferenceNumber ||
    order.referenceNumber;
  return number ? getCustomerOrderNo(number) : '';
}

/** Returns the package number. A package without a number gets its position, starting at 1. */
export const getPackageNumber = (shipment: Shipment, index: number) => shipment.packageNumber || index + 1;

/**
 * Returns a table label such as "12 (B)" from a cart's `meta` or an order's `cartMeta`, or an empty string if
 * there is no table.
 */
export function getTableLabel(meta?: Record<string, Json> | null): string {
  const subNumber = String(meta?.dineInTableSubNumber ?? '');
  return `${meta?.dineInTableNumber ?? ''}${subNumber && ` (${subNumber})`}`.trim();
}

/**
 * Returns the table code that the order method uses, such as "12B". Sub-numbers that start with a digit stay
 * in brackets, because table 1 (2) would otherwise look like table 12.
 */
export function getTableCode(meta?: Record<string, Json> | null): string {
  const subNumber = String(meta?.dineInTableSubNumber ?? '');
  return /^\d/.test(subNumber) ? getTableLabel(meta) : `${meta?.dineInTableNumber ?? ''}${subNumber}`;
}
