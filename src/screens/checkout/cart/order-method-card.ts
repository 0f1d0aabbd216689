import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { OrderMethod } from '@/core/order-method';
import type { Store } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { getTextFromHtml } from '@/helpers/html';

const TITLES = 'screens.cart.orderMethod';

/** What the card says. `store` is absent for a method without stores, and null while none is chosen. */
export function orderMethodCard(orderMethod: OrderMethod, stores: readonly Store[]) {
  const { code, deliveryType, deliveryTypeForWarehouse, selectStoreApproach, store } = orderMethod;
  const known = stores.find(({ id }) => id === store?.id);
  const type = camelCase((known ? deliveryType : deliveryTypeForWarehouse || deliveryType) ?? '');
  const title = code
    ? t([`${TITLES}.${code}.${type}`, `${TITLES}.${code}.default`, `${TITLES}.default`])
    : t(`${TITLES}.incomplete`);
  if (!selectStoreApproach?.user && !selectStoreApproach?.deliveryAddress) return { title };
  if (!store?.id && !store?.code) return { title, store: null };

  const address = getTextFromHtml(known?.description, 'address') || known?.address?.formattedAddressLines;
  return { title, store: { name: known?.name, address: formatAddress(address, ', ') } };
}
