import { t } from '@/core/locale';
import type { CouponToken, Time } from '@/core/records';
import { formatDate } from '@/helpers/dates';

type MaybeTime = Time | null | undefined;

/** The last moment at which a token can be used. */
export const getTokenExpiry = (
  token?: Pick<CouponToken, 'computedGracePeriodExpiresAt' | 'computedExpiresAt' | 'expiresAt'> | null,
) => token?.computedGracePeriodExpiresAt || token?.computedExpiresAt || token?.expiresAt || undefined;

/** "01/06/2026 - 30/06/2026"; a missing date is left out. */
export const formatDateRange = (start: MaybeTime, end: MaybeTime, format = 'L') =>
  [formatDate(start, format), formatDate(end, format)].filter(Boolean).join(' - ');

export const formatMonth = (time: MaybeTime) =>
  formatDate(time, t('screens.coupons.sectionHeader.expiresAtDateFormat', { defaultValue: 'MMMM YYYY' }));
