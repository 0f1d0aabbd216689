import { t } from '@/core/locale';
import type { CouponToken, Time } from '@/core/records';
import { formatDate } from '@/helpers/dates';

type MaybeTime = Time | null | undefined;

/** Returns when a coupon token expires, including its grace period. */
export const getTokenExpiry = (
  token?: Pick<CouponToken, 'computedGracePeriodExpiresAt' | 'computedExpiresAt' | 'expiresAt'> | null,
) => token?.computedGracePeriodExpiresAt || token?.computedExpiresAt || token?.expiresAt || undefined;

/** Formats a date range, such as "01/06/2026 - 30/06/2026". Omits missing dates. */
export const formatDateRange = (start: MaybeTime, end: MaybeTime, format = 'L') =>
  [formatDate(start, format), formatDate(end, format)].filter(Boolean).join(' - ');

export const formatMonth = (time: MaybeTime) =>
  formatDate(time, t('screens.coupons.sectionHeader.expiresAtDateFormat', { defaultValue: 'MMMM YYYY' }));
