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

/** Copies each amount of a cart to the name that orders use for it. Keeps the original names too. */
function toOrderPrices(prices: object | null | undefined) {
  const amounts = Object.entries(prices ?? {});
  const toOrderName = (name: string) =>
    name === 'cartServiceCharge' ? 'ordersServiceCharge' : name.replace(/^cart/, 'order');
  return Object.fromEntries([...amounts, ...amounts.map(([name, amount]) => [toOrderName(name), amount])]);
}

/** Adds the colour option and the product if they are missing, as in membership carts. */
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

/** Creates a preview of the cart's order. The cart itself only has the IDs of its address and store. */
export function createOrderPreview(cart: Cart, { addresses, stores }: PreviewRecords): Order {
  const lines = cart.cartLineProperties ?? [];
  const orderLineProperties = lines.map((line): OrderLineProperty => {
    const parent = lines.find(({ identifierUuid }) => identifierUuid === line.parentIdentifierUuid);
    return {
      ...line,
      sku: toOrderSku(line),
      parentOrderLinePropertyId: parent?.id,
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
