import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { OrderMethod } from '@/core/order-method';
import type { Store } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { getTextFromHtml } from '@/helpers/html';

const KEY_PREFIX = 'screens.cart.orderMethod';

/**
 * Returns the title and the store for the cart's order-method card. `store` is `undefined` if the order
 * method doesn't need a store, and null until the customer has selected one.
 */
export function getOrderMethodCard(orderMethod: OrderMethod, stores: readonly Store[]) {
  const { code, deliveryType, deliveryTypeForWarehouse, selectStoreApproach, store } = orderMethod;
  const listedStore = stores.find(({ id }) => id === store?.id);
  const deliveryTypeKey = camelCase(
    (listedStore ? deliveryType : deliveryTypeForWarehouse || deliveryType) ?? '',
  );
  const title = code
    ? t([
        `${KEY_PREFIX}.${code}.${deliveryTypeKey}`,
        `${KEY_PREFIX}.${code}.default`,
        `${KEY_PREFIX}.default`,
      ])
    : t(`${KEY_PREFIX}.incomplete`);
  if (!selectStoreApproach?.user && !selectStoreApproach?.deliveryAddress) return { title };
  if (!store?.id && !store?.code) return { title, store: null };

  const address =
    getTextFromHtml(listedStore?.description, 'address') || listedStore?.address?.formattedAddressLines;
  return { title, store: { name: listedStore?.name, address: formatAddress(address, ', ') } };
}
