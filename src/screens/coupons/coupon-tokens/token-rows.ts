import { getTokenExpiry } from '@/components/coupons/coupon-dates';
import { type CouponSorting, createSectionTitleGetter } from '@/components/coupons/coupon-sorting';
import { isTransferPending } from '@/components/coupons/coupon-token-item/describe-token';
import { t } from '@/core/locale';
import type { CouponToken, RedeemCouponTask } from '@/core/records';
import { convertItemsToSectionList } from '@/helpers/lists';

export type TokenRow = CouponToken & { type: 'couponToken' | 'redeemCouponTask' };

/**
 * Returns the list rows for redemption tasks and coupon tokens. Locally added tokens replace their fetched
 * duplicates.
 */
export function toTokenRows(
  fetchedTokens: CouponToken[],
  addedTokens: CouponToken[] = [],
  tasks: RedeemCouponTask[] = [],
): TokenRow[] {
  const tokens = [
    ...addedTokens,
    ...fetchedTokens.filter(({ id }) => !addedTokens.some((token) => token.id === id)),
  ];
  return [
    ...tasks.map((task) => ({ ...task, type: 'redeemCouponTask' as const })),
    ...tokens.map((token) => ({ ...token, type: 'couponToken' as const })),
  ];
}

/**
 * Returns whether the row has a coupon token that can be used for an order. If `isUniqueByCoupon` is set, the
 * row represents all tokens of its coupon, and one usable token is enough.
 */
export const hasUsableToken = (row: TokenRow, isUniqueByCoupon: boolean) =>
  !isTransferPending(row) || (isUniqueByCoupon && (row.coupon?.usableCouponTokenCount ?? 0) > 1);

export function toTokenSections(rows: TokenRow[], sorting: CouponSorting, numColumns: number) {
  const tokens = rows.filter(({ type }) => type === 'couponToken');
  const getTokenSectionTitle = createSectionTitleGetter('couponTokens', sorting, tokens, (token) => ({
    coupon: token.coupon,
    endsAt: getTokenExpiry(token),
  }));
  return convertItemsToSectionList({
    items: rows,
    numColumns,
    sectionTitle: (row) =>
      row.type === 'couponToken'
        ? getTokenSectionTitle(row)
        : t('screens.couponTokens.sectionHeader.redeemCouponTasks'),
  });
}
