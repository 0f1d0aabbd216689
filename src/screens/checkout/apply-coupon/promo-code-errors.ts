import type { ApiError } from '@/core/api-error';
import { t } from '@/core/locale';
import type { CouponToken } from '@/core/records';
import { handleErrorMsg } from '@/helpers/errors';

const KEY_PREFIX = 'screens.applyCoupon.couponToken.errors';
const NOT_FOUND_ERROR_CODES = [404, 120101];

/** The order to which the customer wants to apply the promo code. */
export interface PromoCodeUsage {
  commerceChannel: string;
  orderMethodCode: string;
}

/**
 * Returns the error message for a failed promo code lookup, or an empty string if the lookup was cancelled.
 */
export function getLookupError(failure: unknown) {
  if (!failure) return '';
  return NOT_FOUND_ERROR_CODES.includes((failure as ApiError).generalError?.code)
    ? t(`${KEY_PREFIX}.notFound`)
    : handleErrorMsg(failure);
}

/** Returns why the promo code can't be used for this order, or an empty string if it can. */
export function getCouponTokenError(
  couponToken: CouponToken,
  { commerceChannel, orderMethodCode }: PromoCodeUsage,
) {
  if (couponToken.isValid !== true || !couponToken.token)
    return couponToken.statusLabel || t(`${KEY_PREFIX}.notFound`);
  if (couponToken.commerceChannels?.some(({ code }) => code === commerceChannel)) return '';
  if (!orderMethodCode) return t(`${KEY_PREFIX}.defaultCommerceChannelNotMatch`);
  const orderMethodName = t(`screens.orderMethod.values.${orderMethodCode}`, {
    defaultValue: t('screens.orderMethod.values.default'),
  });
  return t(`${KEY_PREFIX}.commerceChannelNotMatch`, { orderMethod: orderMethodName });
}
