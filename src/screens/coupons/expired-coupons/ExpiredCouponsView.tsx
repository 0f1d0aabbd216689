/*
 * Groups expired coupon tokens by the month in which they expired and renders them as a paged
 * list. The tokens keep the order in which they were loaded; this code only assigns titles and
 * does not sort.
 */
import { useMemo } from 'react';
import { formatMonth, getTokenExpiry } from '@/components/coupons/coupon-dates';
import { PagedCouponList } from '@/components/coupons/coupon-section-list/PagedCouponList';
import { CouponTokenItem } from '@/components/coupons/coupon-token-item/CouponTokenItem';
import type { PagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import type { CouponToken } from '@/core/records';
import { convertItemsToSectionList } from '@/helpers/lists';

export interface ExpiredCouponsViewProps {
  list: PagedList<CouponToken>;
  onPressItem: (token: CouponToken) => void;
}

/**
 * Tokens with the same formatted month get the same title and so share a section. If there is no
 * month to show, the token goes under the default group title instead of a heading with a gap in
 * it.
 */
function getSectionTitle(token: CouponToken) {
  const expiryMonth = formatMonth(getTokenExpiry(token));
  return expiryMonth
    ? t('screens.expiredCoupons.sectionHeader.expiresAtValue', { value: expiryMonth })
    : t('screens.couponTokens.sectionHeader.couponGroupDefault');
}

export function ExpiredCouponsView({ list, onPressItem }: ExpiredCouponsViewProps) {
  // `getSectionTitle` lives outside the component and never changes, so the items are the only
  // dependency.
  const sections = useMemo(
    () => convertItemsToSectionList({ items: list.items, sectionTitle: getSectionTitle }),
    [list.items],
  );
  return (
    <PagedCouponList<CouponToken>
      list={list}
      section={sections}
      spinner="never"
      empty={{ title: t('screens.expiredCoupons.emptyScreen.title') }}
      renderItem={({ item }) => (
        <CouponTokenItem {...item} type="couponToken" onPress={() => onPressItem(item)} />
      )}
    />
  );
}
