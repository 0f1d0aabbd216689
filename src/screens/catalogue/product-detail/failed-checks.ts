/*
 * Runs the SKU checks with the exclusions that apply to the current order method and keeps the
 * names of those that fail.
 */
import type { OrderMethod } from '@/core/order-method';
import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { validateSku } from '@/services/checkout/sku-check';

/** Returns the names of the checks that the SKU fails, such as "storeOpeningHours". */
export function getFailedChecks(
  sku: Sku | undefined,
  orderMethod: OrderMethod,
  storeMenuCodes: readonly string[],
) {
  // A list in the theme replaces that of the order method, even if it is empty.
  const excludedChecks =
    SystemSettingService.getThemeConfig('screens.productDetail.skuCheckExclusions') ??
    orderMethod.pdpSkuCheckExclusions;
  const checkResults = validateSku({ sku, storeMenuCodes, exclusions: excludedChecks });
  return Object.keys(checkResults).filter((name) => !checkResults[name]);
}
