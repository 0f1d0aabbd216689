import { getTokenExpiry } from '@/components/coupons/coupon-dates';
import { type CouponSorting, createSectionTitleGetter } from '@/components/coupons/coupon-sorting';
import { isTransferPending } from '@/components/coupons/coupon-token-item/describe-token';
import { t } from '@/core/locale';
import type { CouponToken, RedeemCouponTask } from '@/core/records';
import { convertItemsToSectionList } from '@/helpers/lists';

export type TokenRow = CouponToken & { type: 'couponToken' | 'redeemCouponTask' };

/** Returns the tasks, the tokens that other screens have added, and the fetched tokens without duplicates. */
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

/** Whether an order can use the row's coupon. If `isGrouped`, a row stands for several tokens. */
export const hasUsableToken = (row: TokenRow, isGrouped: boolean) =>
  !isTransferPending(row) || (isGrouped && (row.coupon?.usableCouponTokenCount ?? 0) > 1);

export function toSections(rows: TokenRow[], order: CouponSorting, numColumns: number) {
  const tokens = rows.filter(({ type }) => type === 'couponToken');
  const getTokenSectionTitle = createSectionTitleGetter('couponTokens', order, tokens, (token) => ({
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
