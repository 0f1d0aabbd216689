import type { ApiError } from '@/core/api-error';
import { t } from '@/core/locale';
import type { CouponToken } from '@/core/records';
import { handleErrorMsg } from '@/helpers/errors';

const KEY = 'screens.applyCoupon.couponToken.errors';
const UNKNOWN_CODE = [404, 120101];

export interface Usage {
  commerceChannel: string;
  orderMethodCode: string;
}

/** Empty for a lookup that was cancelled. */
export function lookupError(failure: unknown) {
  if (!failure) return '';
  return UNKNOWN_CODE.includes((failure as ApiError).generalError?.code)
    ? t(`${KEY}.notFound`)
    : handleErrorMsg(failure);
}

/** Why a code that exists cannot be used here; empty when it can. */
export function tokenError(found: CouponToken, { commerceChannel, orderMethodCode }: Usage) {
  if (found.isValid !== true || !found.token) return found.statusLabel || t(`${KEY}.notFound`);
  if (found.commerceChannels?.some(({ code }) => code === commerceChannel)) return '';
  if (!orderMethodCode) return t(`${KEY}.defaultCommerceChannelNotMatch`);
  const orderMethod = t(`screens.orderMethod.values.${orderMethodCode}`, {
    defaultValue: t('screens.orderMethod.values.default'),
  });
  return t(`${KEY}.commerceChannelNotMatch`, { orderMethod });
}
