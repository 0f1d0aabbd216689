import { t } from '@/core/locale';
import type {
  Cart,
  CartLineProperty,
  DeliveryAddress,
  Order,
  OrderLineProperty,
  Store,
} from '@/core/records';

interface PreviewRecords {
  addresses: readonly DeliveryAddress[];
  stores: readonly Store[];
}

/** Converts cart price fields to order price fields. Keeps the original fields too. */
function toOrderPrices(prices: object | null | undefined) {
  const amounts = Object.entries(prices ?? {});
  const toOrderFieldName = (name: string) =>
    name === 'cartServiceCharge' ? 'ordersServiceCharge' : name.replace(/^cart/, 'order');
  return Object.fromEntries([
    ...amounts,
    ...amounts.map(([name, amount]) => [toOrderFieldName(name), amount]),
  ]);
}

/**
 * Returns the SKU of a cart line. Fills in the colour option and the product if they are missing, as in
 * membership carts.
 */
const toOrderSku = ({ sku, colorOption }: CartLineProperty) =>
  sku && {
    ...sku,
    colorOption: sku.colorOption ?? colorOption,
    product: sku.product ?? {
      id: 0,
      title: t('screens.memberCart.membershipUpgradeTitle'),
      hideVariants: ['sizeOption' as const],
    },
  };

/**
 * Creates a preview of the order. Looks up the address and the store, because the cart only has their IDs.
 */
export function createOrderPreview(cart: Cart, { addresses, stores }: PreviewRecords): Order {
  const lines = cart.cartLineProperties ?? [];
  const orderLineProperties = lines.map((line): OrderLineProperty => {
    const parentLine = lines.find(({ identifierUuid }) => identifierUuid === line.parentIdentifierUuid);
    return {
      ...line,
      sku: toOrderSku(line),
      parentOrderLinePropertyId: parentLine?.id,
      priceDetails: toOrderPrices(line.priceDetails),
    };
  });
  const shipment = cart.cartShipments?.[0];
  return {
    id: 0,
    currencyCode: cart.currencyCode,
    cartMeta: cart.meta,
    priceDetails: toOrderPrices(cart.priceDetails),
    shipments: [
      {
        id: shipment?.id ?? 0,
        deliveryAddress: addresses.find(({ id }) => id === shipment?.deliveryAddressId),
        pickupStore: stores.find(({ id }) => id === shipment?.pickupStoreId),
        proposedDeliveryDate: shipment?.deliveryDate,
        orderLineProperties,
      },
    ],
  };
}
