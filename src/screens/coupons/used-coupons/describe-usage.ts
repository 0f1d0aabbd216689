import { formatDateRange, getTokenExpiry } from '@/components/coupons/coupon-dates';
import { t } from '@/core/locale';
import type { CouponUsage } from '@/core/records';
import { formatDate } from '@/helpers/dates';

const pattern = (name: string, defaultValue: string) =>
  t(`screens.usedCoupons.item.${name}`, { defaultValue });

/** The footer of a usage's card, which follows what has become of its token since. */
export function describeUsage({ couponToken: token, createdAt }: CouponUsage) {
  const usedAtPattern = pattern('dateFormat', 'L LT');
  if (token?.status === 'usable') {
    const value = formatDateRange(
      token.computedStartAt,
      getTokenExpiry(token),
      pattern('validityPeriodDateFormat', 'L'),
    );
    return {
      period: { title: t('screens.couponTokens.item.validityPeriod'), value },
      note: t('screens.usedCoupons.status.usable'),
    };
  }
  const period =
    token?.status === 'expired'
      ? {
          title: t('screens.usedCoupons.item.expiredAt'),
          value: formatDate(getTokenExpiry(token), pattern('expiredAtDateFormat', usedAtPattern)),
        }
      : { title: t('screens.usedCoupons.item.usedAt'), value: formatDate(createdAt, usedAtPattern) };
  return { period, note: token?.statusLabel };
}
