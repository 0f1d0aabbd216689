/*
 * Groups coupon usages by the month of use and renders each as a card. The heading uses the time
 * of the usage record, whereas the date on the card depends on the token's status, so a card can
 * show a different month from its heading.
 */
import { useMemo } from 'react';
import { CouponCard } from '@/components/coupons/CouponCard';
import { formatMonth } from '@/components/coupons/coupon-dates';
import { PagedCouponList } from '@/components/coupons/coupon-section-list/PagedCouponList';
import type { PagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import type { CouponUsage } from '@/core/records';
import { convertItemsToSectionList } from '@/helpers/lists';
import { getUsageCardProps } from './usage-card-props';

export interface UsedCouponsViewProps {
  list: PagedList<CouponUsage>;
  type: string;
  onPressItem: (usage: CouponUsage) => void;
}

const getSectionTitle = ({ createdAt }: CouponUsage) =>
  t('screens.usedCoupons.sectionHeader.usedAtValue', { value: formatMonth(createdAt) });

/**
 * The empty state names the type's own text first and the general one second, so "usedVouchers"
 * can have its own wording while other types share one. A usage may lack a token, in which case
 * the card gets no coupon. `onPress` follows the spread props, so they can't replace it.
 */
export function UsedCouponsView({ list, type, onPressItem }: UsedCouponsViewProps) {
  const sections = useMemo(
    () => convertItemsToSectionList({ items: list.items, sectionTitle: getSectionTitle }),
    [list.items],
  );
  return (
    <PagedCouponList<CouponUsage>
      list={list}
      section={sections}
      empty={{ title: t([`screens.${type}.emptyScreen.title`, 'screens.usedCoupons.emptyScreen.title']) }}
      renderItem={({ item }) => (
        <CouponCard
          coupon={item.couponToken?.coupon}
          excerptLines={2}
          {...getUsageCardProps(item)}
          onPress={() => onPressItem(item)}
        />
      )}
    />
  );
}
