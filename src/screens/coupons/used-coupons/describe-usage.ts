/*
 * Picks the date and note for a used coupon from its token's status. A token that is still usable
 * shows its validity period, an expired one its expiry date, and any other status, or no token at
 * all, the time of use.
 */
import { formatDateRange, getTokenExpiry } from '@/components/coupons/coupon-dates';
import { t } from '@/core/locale';
import type { CouponUsage } from '@/core/records';
import { formatDate } from '@/helpers/dates';

/**
 * Translations can override the pattern; the default applies if they don't define one.
 */
const getDatePattern = (name: string, defaultValue: string) =>
  t(`screens.usedCoupons.item.${name}`, { defaultValue });

/** Returns the date and the note for the card of a used coupon, depending on the status of its token. */
export function describeUsage({ couponToken: token, createdAt }: CouponUsage) {
  // Also serves as the default for the expiry date, so overriding `dateFormat` alone changes both.
  const usedAtPattern = getDatePattern('dateFormat', 'L LT');
  if (token?.status === 'usable') {
    const value = formatDateRange(
      token.computedStartAt,
      getTokenExpiry(token),
      getDatePattern('validityPeriodDateFormat', 'L'),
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
          value: formatDate(getTokenExpiry(token), getDatePattern('expiredAtDateFormat', usedAtPattern)),
        }
      : { title: t('screens.usedCoupons.item.usedAt'), value: formatDate(createdAt, usedAtPattern) };
  return { period, note: token?.statusLabel };
}
