import { t } from '@/core/locale';
import type { CartCouponToken } from '@/core/records';

/**
 * Returns why a coupon in the cart has no effect, or an empty string if it has one. `errors` are the results
 * of `getCartCouponTokenErrors`.
 */
export function getCouponErrorMessage({ couponToken }: Partial<CartCouponToken>, errors: string[]) {
  const invalidMessage = t('screens.checkout.coupon.errorMessage.invalid');
  const errorKey =
    errors[0] ?? (couponToken?.errors?.notFulfilledCartTotalAmount && 'notFulfilledCartTotalAmount');
  if (errorKey)
    return t(`screens.checkout.coupon.errorMessage.${errorKey}`, { defaultValue: invalidMessage });
  return couponToken?.isValid ? '' : invalidMessage;
}
