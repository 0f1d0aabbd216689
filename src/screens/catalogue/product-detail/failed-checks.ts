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
  const exclusions =
    SystemSettingService.getThemeConfig('screens.productDetail.skuCheckExclusions') ??
    orderMethod.pdpSkuCheckExclusions;
  const checks = validateSku({ sku, storeMenuCodes, exclusions });
  return Object.keys(checks).filter((name) => !checks[name]);
}
