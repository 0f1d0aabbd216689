/*
 * Turns order records into what the completed order screen displays. `toShipmentLines` builds the
 * props of the product lines and takes their prices from `getPriceProps`, while
 * `formatAddressWithContact` is shared by the shipments and the billing address. Line keys combine
 * the item type and the id, so rows of different types may have the same id.
 */
import { toOrderLineGroupProps, toOrderLineProps } from '@/components/orders/order-line-item/line-props';
import type { OrderLineItemProps } from '@/components/orders/order-line-item/OrderLineItem';
import type { DeliveryAddress, Shipment } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { nameOrderHelper } from '@/helpers/names';
import { OrderService, type ShipmentItem } from '@/services/orders/order-service';

/**
 * Picks single fields instead of returning the helper's whole result, because the result is spread
 * last and would replace the title or quantity set before it. Only `orderLineProperty` rows get an
 * original price and promotions.
 */
function getPriceProps(row: ShipmentItem): OrderLineItemProps {
  if (row.frontendItemType === 'orderLineProperty') {
    const { unitPrice, originalPrice, sellPrice, promotions } = toOrderLineGroupProps(row);
    return { unitPrice, originalPrice, sellPrice, promotions };
  }
  const { unitPrice, sellPrice } = toOrderLineProps(undefined, row);
  return { unitPrice, sellPrice };
}

/** Converts a shipment's products to line item props. Includes their brands, but not their add-ons. */
export const toShipmentLines = (shipment: Shipment) =>
  OrderService.getShipmentItems(shipment).map((row) => ({
    key: `${row.frontendItemType} ${row.id}`,
    title: row.sku?.product?.title,
    thumbnailUrl: row.sku?.colorOption?.defaultImage?.versions?.mobileLarge,
    brandName: row.sku?.product?.brands?.[0]?.name,
    colorName: row.sku?.colorOption?.name ?? '-',
    sizeName: row.sku?.sizeOption?.name ?? '-',
    quantity: row.quantity,
    ...getPriceProps(row),
  }));

export const formatAddressWithContact = ({
  firstName,
  lastName,
  formattedAddressLines,
  phone,
}: DeliveryAddress) =>
  formatAddress([
    nameOrderHelper.orderString(firstName, lastName),
    ...(formattedAddressLines ?? []),
    phone ?? '',
  ]);
