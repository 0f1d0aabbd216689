import { dayjs } from '@/core/dates';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { CouponToken, Time } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { formatDateRange, getTokenExpiry } from '../coupon-dates';
import type { CouponState } from '../coupon-state-label/CouponStateLabel';

/** The fields of a coupon token or of another item in the same list, such as a redeem task. */
export type TokenFields = Omit<CouponToken, 'id' | 'status' | 'canActions'> & {
  status?: string | null;
  canActions?: readonly string[] | null;
};

const TRANSFER_ACTIONS = ['transfer_out', 'transfer_in', 'transfer_undo'];

export const hasTransferAction = ({ canActions }: Pick<TokenFields, 'canActions'>) =>
  TRANSFER_ACTIONS.some((action) => canActions?.includes(action));

/**
 * Returns whether the token was sent to a friend who hasn't responded yet. Until then, the token can't be
 * used.
 */
export const isTransferPending = ({ transferState }: Pick<TokenFields, 'transferState'>) =>
  transferState === 'transfer_in_progress';

/** Formats a time. The date format is a translation, so that brands can override it. */
const formatTime = (time: Time | null | undefined, formatKey: string, defaultValue = 'L') =>
  formatDate(time, t(formatKey, { defaultValue }));

function describeTokenPeriod(
  status: TokenFields['status'],
  token: TokenFields,
  expiry: Time | null | undefined,
) {
  switch (status) {
    case 'used':
      return {
        title: t('screens.usedCoupons.item.usedAt'),
        value: formatTime(token.createdAt, 'screens.usedCoupons.item.dateFormat', 'L LT'),
      };
    case 'usable':
      return {
        title: t('screens.couponTokens.item.validityPeriod'),
        value: formatDateRange(
          token.computedStartAt,
          expiry,
          t('screens.couponTokens.item.validityPeriodDateFormat', { defaultValue: 'L' }),
        ),
      };
    case 'non_started':
      return {
        title: t('screens.couponTokens.item.startAt'),
        value: formatTime(token.computedStartAt, 'screens.couponTokens.item.startAtDateFormat'),
      };
    case 'expired':
      return {
        title: t('screens.usedCoupons.item.expiredAt'),
        value: formatTime(expiry, 'screens.usedCoupons.item.expiredAtDateFormat'),
      };
  }
}

/** Returns a token's current state and the text for its card. */
export function describeToken(token: TokenFields, { enableUniqueByCoupon = false } = {}) {
  const now = dayjs(serverNow());
  const expiry = getTokenExpiry(token);
  // Check the expiry date too, because the token may have expired since the list was loaded.
  const hasExpiredSinceLoading = token.status === 'usable' && Boolean(expiry) && now.isAfter(expiry);
  const status = hasExpiredSinceLoading ? 'expired' : token.status;
  const period = describeTokenPeriod(status, token, expiry);
  const tokenCount = enableUniqueByCoupon ? (token.coupon?.usableCouponTokenCount ?? 1) : 1;

  const state: Required<CouponState> = {
    isExpired: status === 'expired',
    isNonStarted:
      status === 'non_started' || (Boolean(token.computedStartAt) && now.isBefore(token.computedStartAt)),
    isTransferInProgress: isTransferPending(token),
    isTransferable: token.transferState !== 'completed' && hasTransferAction(token),
    isUsable: status === 'usable',
  };
  return {
    status,
    state,
    statusText: hasExpiredSinceLoading
      ? t('screens.couponTokens.item.status.expired')
      : token.statusLabel ||
        t(`screens.couponTokens.item.status.${camelCase(token.state ?? '')}`, { defaultValue: '' }),
    period: period?.title && period.value ? period : undefined,
    /** Empty unless the card represents several tokens. */
    countText:
      tokenCount > 1 ? t('screens.couponTokens.item.usableCouponTokenCount', { count: tokenCount }) : '',
    sharedText: token.sharedAt
      ? t('screens.couponTokens.item.sharedAt', {
          time: formatTime(token.sharedAt, 'screens.couponTokens.item.sharedAtDateFormat'),
        })
      : '',
  };
}
