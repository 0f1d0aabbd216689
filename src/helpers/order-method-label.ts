import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import type { Store } from '@/core/records';
import type { StoredOrderMethod } from '@/core/store/order-method';

export const getOrderMethodLabel = (code?: string | null) =>
  t([`screens.orderMethod.values.${code}`, 'screens.orderMethod.values.default']);

export type OrderLocation = Partial<
  Pick<StoredOrderMethod, 'code' | 'selectStoreApproach' | 'table' | 'deliveryAddress' | 'store'>
>;

/** Returns the name of the order location: a table, an address or a store. */
export function getOrderLocationName(
  { selectStoreApproach: approach, table, deliveryAddress, store }: OrderLocation,
  stores: readonly Store[],
) {
  if ((approach?.nfc || approach?.qrCode) && table) return t('screens.orderMethod.table', { table });
  if (approach?.deliveryAddress && !isEmpty(deliveryAddress)) {
    return (deliveryAddress?.formattedAddressLines ?? []).join(', ');
  }
  if (!approach?.user) return '';
  if (store?.id === 'warehouse') return t('screens.orderMethod.stores.warehouse');
  const selectedStore = stores.find(({ id }) => id === store?.id);
  return selectedStore?.name || t('screens.orderMethod.placeholder.selectStore');
}
