import { OrderMethodService } from '@/core/order-method';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isStoreOpen } from '@/helpers/opening-hours';

/**
 * Returns whether a store accepts no orders because it is closed. Settings can allow orders outside the
 * opening hours.
 */
export function isClosedForOrders(store?: Store) {
  const exclusions =
    OrderMethodService.getOrderMethod().cartSkuCheckExclusions ??
    SystemSettingService.getThemeConfig('screens.cart.skuCheckExclusions');
  return Boolean(store) && !exclusions?.storeOpeningHours && !isStoreOpen(store);
}
