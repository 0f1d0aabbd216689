import { getTitleWithBrand } from '@/components/orders/order-line-item/line-props';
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
 * Returns the SKU of a cart line as orders show it. In membership carts, the product is missing, and the
 * colour option has the name of the membership.
 */
function toOrderSku({ sku, colorOption }: CartLineProperty): OrderLineProperty['sku'] {
  if (!sku) return sku;
  const product = sku.product
    ? { ...sku.product, title: getTitleWithBrand(sku.product) }
    : {
        id: 0,
        title: colorOption?.name || t('screens.memberCart.membershipUpgradeTitle'),
        hideVariants: ['colorOption' as const, 'sizeOption' as const],
      };
  return { ...sku, colorOption: sku.colorOption ?? colorOption, product };
}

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
