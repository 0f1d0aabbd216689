import { getTokenExpiry } from '@/components/coupons/coupon-dates';
import { type CouponOrder, createSectionTitleGetter } from '@/components/coupons/coupon-order';
import { isTransferPending } from '@/components/coupons/coupon-token-item/describe-token';
import { t } from '@/core/locale';
import type { CouponToken, RedeemCouponTask } from '@/core/records';
import { convertItemsToSectionList } from '@/helpers/lists';

export type TokenRow = CouponToken & { type: 'couponToken' | 'redeemCouponTask' };

/** Tasks first, then the tokens that other screens have added, then the fetched ones that are not among those. */
export function rowsOf(
  fetched: CouponToken[],
  added: CouponToken[] = [],
  tasks: RedeemCouponTask[] = [],
): TokenRow[] {
  const tokens = [...added, ...fetched.filter(({ id }) => !added.some((token) => token.id === id))];
  return [
    ...tasks.map((task) => ({ ...task, type: 'redeemCouponTask' as const })),
    ...tokens.map((token) => ({ ...token, type: 'couponToken' as const })),
  ];
}

/** Whether a row leads to a coupon that an order can use. One row may stand for all coupons of a kind. */
export const hasCouponAtHand = (row: TokenRow, standsForAll: boolean) =>
  !isTransferPending(row) || (standsForAll && (row.coupon?.usableCouponTokenCount ?? 0) > 1);

export function sectionsOf(rows: TokenRow[], order: CouponOrder, numColumns: number) {
  const tokens = rows.filter(({ type }) => type === 'couponToken');
  const titleOfToken = createSectionTitleGetter('couponTokens', order, tokens, (token) => ({
    coupon: token.coupon,
    endsAt: getTokenExpiry(token),
  }));
  return convertItemsToSectionList({
    items: rows,
    numColumns,
    sectionTitle: (row) =>
      row.type === 'couponToken'
        ? titleOfToken(row)
        : t('screens.couponTokens.sectionHeader.redeemCouponTasks'),
  });
}
