import type { Json, Order, Shipment } from '@/core/records';
import { getCustomerOrderNo } from './stock';

type Numbered = Pick<
  Order,
  'shipments' | 'cartReferenceNumber' | 'externalReferenceNumber' | 'referenceNumber'
>;

/** The number by which customer and staff know an order; empty when it has none. */
export function getOrderNumber(order: Numbered): string {
  const number =
    order.shipments?.find(({ ticketNumber }) => ticketNumber)?.ticketNumber ||
    order.cartReferenceNumber ||
    order.externalReferenceNumber ||
    order.referenceNumber;
  return number ? getCustomerOrderNo(number) : '';
}

/** A package's own number, else its position counted from 1. */
export const getPackageNumber = (shipment: Shipment, index: number) => shipment.packageNumber || index + 1;

/** "12 (B)", from a cart's `meta` or an order's `cartMeta`; empty without a table. */
export function getTableLabel(meta?: Record<string, Json> | null): string {
  const subNumber = String(meta?.dineInTableSubNumber ?? '');
  return `${meta?.dineInTableNumber ?? ''}${subNumber && ` (${subNumber})`}`.trim();
}

/** "12B", as the order method names a table. A sub-number with a digit first is set apart, or 1 (2) would read as 12. */
export function getTableCode(meta?: Record<string, Json> | null): string {
  const subNumber = String(meta?.dineInTableSubNumber ?? '');
  return /^\d/.test(subNumber) ? getTableLabel(meta) : `${meta?.dineInTableNumber ?? ''}${subNumber}`;
}
