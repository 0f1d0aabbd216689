import { dayjs } from '@/core/dates';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { CouponToken, Time } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { formatDateRange, getTokenExpiry } from '../coupon-dates';
import type { CouponState } from '../coupon-state-label/CouponStateLabel';

/** A coupon token, or another entry of its lists such as a redeem task. */
export type TokenFields = Omit<CouponToken, 'id' | 'status' | 'canActions'> & {
  status?: string | null;
  canActions?: readonly string[] | null;
};

const TRANSFER_ACTIONS = ['transfer_out', 'transfer_in', 'transfer_undo'];

export const hasTransferAction = ({ canActions }: Pick<TokenFields, 'canActions'>) =>
  TRANSFER_ACTIONS.some((action) => canActions?.includes(action));

/** Whether a friend has been sent the token and has not answered yet, so that it cannot be used meanwhile. */
export const isTransferPending = ({ transferState }: Pick<TokenFields, 'transferState'>) =>
  transferState === 'transfer_in_progress';

/** Date formats are translation keys, so that a brand can override them. */
const format = (time: Time | null | undefined, formatKey: string, defaultValue = 'L') =>
  formatDate(time, t(formatKey, { defaultValue }));

function periodOf(status: TokenFields['status'], token: TokenFields, end: Time | null | undefined) {
  switch (status) {
    case 'used':
      return {
        title: t('screens.usedCoupons.item.usedAt'),
        value: format(token.createdAt, 'screens.usedCoupons.item.dateFormat', 'L LT'),
      };
    case 'usable':
      return {
        title: t('screens.couponTokens.item.validityPeriod'),
        value: formatDateRange(
          token.computedStartAt,
          end,
          t('screens.couponTokens.item.validityPeriodDateFormat', { defaultValue: 'L' }),
        ),
      };
    case 'non_started':
      return {
        title: t('screens.couponTokens.item.startAt'),
        value: format(token.computedStartAt, 'screens.couponTokens.item.startAtDateFormat'),
      };
    case 'expired':
      return {
        title: t('screens.usedCoupons.item.expiredAt'),
        value: format(end, 'screens.usedCoupons.item.expiredAtDateFormat'),
      };
  }
}

/** The state and the texts that a card shows for a token at this moment. */
export function describeToken(token: TokenFields, { enableUniqueByCoupon = false } = {}) {
  const now = dayjs(serverNow());
  const end = getTokenExpiry(token);
  // A list that was loaded a while ago may still call such a token usable.
  const hasLapsed = token.status === 'usable' && Boolean(end) && now.isAfter(end);
  const status = hasLapsed ? 'expired' : token.status;
  const period = periodOf(status, token, end);
  const count = enableUniqueByCoupon ? (token.coupon?.usableCouponTokenCount ?? 1) : 1;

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
    statusText: hasLapsed
      ? t('screens.couponTokens.item.status.expired')
      : token.statusLabel ||
        t(`screens.couponTokens.item.status.${camelCase(token.state ?? '')}`, { defaultValue: '' }),
    period: period?.title && period.value ? period : undefined,
    /** Empty unless the entry stands for several tokens. */
    countText: count > 1 ? t('screens.couponTokens.item.usableCouponTokenCount', { count }) : '',
    sharedText: token.sharedAt
      ? t('screens.couponTokens.item.sharedAt', {
          time: format(token.sharedAt, 'screens.couponTokens.item.sharedAtDateFormat'),
        })
      : '',
  };
}
