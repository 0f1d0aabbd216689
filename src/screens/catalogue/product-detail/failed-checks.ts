import type { OrderMethod } from '@/core/order-method';
import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { validateSku } from '@/services/checkout/sku-check';

/** The names of the checks that keep a sku from being ordered here and now. */
export function failedChecksOf(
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
