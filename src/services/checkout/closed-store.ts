import { OrderMethodService } from '@/core/order-method';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isStoreOpen } from '@/helpers/opening-hours';

/** Whether a store takes no orders for now. Some order methods and shops take them at any hour. */
export function isClosedForOrders(store?: Store) {
  const exclusions =
    OrderMethodService.getOrderMethod().cartSkuCheckExclusions ??
    SystemSettingService.getThemeConfig('screens.cart.skuCheckExclusions');
  return Boolean(store) && !exclusions?.storeOpeningHours && !isStoreOpen(store);
}
