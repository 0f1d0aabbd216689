import { OrderMethodService } from '@/core/order-method';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isStoreOpen } from '@/helpers/opening-hours';

/**
 * Returns whether a store is closed and therefore accepts no orders. A setting can allow orders outside the
 * opening hours.
 */
export function isClosedForOrders(store?: Store) {
  const excludedChecks =
    OrderMethodService.getOrderMethod().cartSkuCheckExclusions ??
    SystemSettingService.getThemeConfig('screens.cart.skuCheckExclusions');
  return Boolean(store) && !excludedChecks?.storeOpeningHours && !isStoreOpen(store);
}
