/*
 * Builds the period and note that the used coupon card spreads into its props, so the returned
 * keys must match the card's prop names. The token status selects both the date and its label.
 */
import { formatDateRange, getTokenExpiry } from '@/components/coupons/coupon-dates';
import { t } from '@/core/locale';
import type { CouponUsage } from '@/core/records';
import { formatDate } from '@/helpers/dates';

/**
 * Looks up a date format among the translations, which lets each language set its own.
 */
const getDateFormat = (name: string, defaultValue: string) =>
  t(`screens.usedCoupons.item.${name}`, { defaultValue });

/** Returns the date and the note on a used coupon's card, depending on the token status. */
export function getUsageCardProps({ couponToken: token, createdAt }: CouponUsage) {
  const usedAtFormat = getDateFormat('dateFormat', 'L LT');
  // Handled first because it needs a range and a fixed note, unlike the single dates below.
  if (token?.status === 'usable') {
    const validityPeriod = formatDateRange(
      token.computedStartAt,
      getTokenExpiry(token),
      getDateFormat('validityPeriodDateFormat', 'L'),
    );
    return {
      period: { title: t('screens.couponTokens.item.validityPeriod'), value: validityPeriod },
      note: t('screens.usedCoupons.status.usable'),
    };
  }
  // The last branch also covers a usage without a token: `createdAt` belongs to the usage, so a
  // date is still available, while the note is undefined.
  const period =
    token?.status === 'expired'
      ? {
          title: t('screens.usedCoupons.item.expiredAt'),
          value: formatDate(getTokenExpiry(token), getDateFormat('expiredAtDateFormat', usedAtFormat)),
        }
      : { title: t('screens.usedCoupons.item.usedAt'), value: formatDate(createdAt, usedAtFormat) };
  return { period, note: token?.statusLabel };
}
