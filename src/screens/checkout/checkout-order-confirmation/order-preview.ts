import { t } from '@/core/locale';
import type {
  Cart,
  CartLineProperty,
  DeliveryAddress,
  Order,
  OrderLineProperty,
  Store,
} from '@/core/records';

interface Known {
  addresses: readonly DeliveryAddress[];
  stores: readonly Store[];
}

/** A cart's amounts, also under the names that they have in an order. */
function asOrderPrices(prices: object | null | undefined) {
  const amounts = Object.entries(prices ?? {});
  const nameInOrder = (name: string) =>
    name === 'cartServiceCharge' ? 'ordersServiceCharge' : name.replace(/^cart/, 'order');
  return Object.fromEntries([...amounts, ...amounts.map(([name, amount]) => [nameInOrder(name), amount])]);
}

/** A membership cart comes without its products, and names what it sells beside its skus. */
const skuOf = ({ sku, colorOption }: CartLineProperty) =>
  sku && {
    ...sku,
    colorOption: sku.colorOption ?? colorOption,
    product: sku.product ?? {
      id: 0,
      title: t('screens.memberCart.membershipUpgradeTitle'),
      hideVariants: ['sizeOption' as const],
    },
  };

/** The order that the cart will become, for a confirmation before it exists. The cart names addresses by id only. */
export function previewOrder(cart: Cart, { addresses, stores }: Known): Order {
  const lines = cart.cartLineProperties ?? [];
  const orderLineProperties = lines.map((line): OrderLineProperty => {
    const parent = lines.find(({ identifierUuid }) => identifierUuid === line.parentIdentifierUuid);
    return {
      ...line,
      sku: skuOf(line),
      parentOrderLinePropertyId: parent?.id,
      priceDetails: asOrderPrices(line.priceDetails),
    };
  });
  const shipment = cart.cartShipments?.[0];
  return {
    id: 0,
    currencyCode: cart.currencyCode,
    cartMeta: cart.meta,
    priceDetails: asOrderPrices(cart.priceDetails),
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
