import { CouponTokenGridItem } from '@/components/coupons/coupon-grid-card/CouponTokenGridItem';
import type { CouponSection } from '@/components/coupons/coupon-section-list/CouponSectionList';
import {
  getOwnedCouponsEmptyState,
  PagedCouponList,
} from '@/components/coupons/coupon-section-list/PagedCouponList';
import { CouponTokenItem } from '@/components/coupons/coupon-token-item/CouponTokenItem';
import { ListToolbar, type ListToolbarProps } from '@/components/lists/list-toolbar/ListToolbar';
import type { PagedList } from '@/components/lists/paged-list';
import type { CouponToken } from '@/core/records';
import type { TokenRow } from './token-rows';

export interface CouponTokensViewProps {
  list: PagedList<CouponToken>;
  sections: CouponSection<TokenRow>[];
  toolbar: ListToolbarProps<string>;
  schemaType: string;
  twoColumns: boolean;
  enableUniqueByCoupon: boolean;
  onPressItem: (token: CouponToken) => void;
  onPressEmptyScreenButton: () => void;
}

export function CouponTokensView({
  list,
  sections,
  toolbar,
  enableUniqueByCoupon,
  ...props
}: CouponTokensViewProps) {
  const Item = props.twoColumns ? CouponTokenGridItem : CouponTokenItem;
  // Show the toolbar even if a filter or a failed request leaves the list empty, so that the customer can
  // change the filter.
  const hasToolbar = sections.length > 0 || Boolean(toolbar.filterValue) || list.status === 'failed';
  return (
    <PagedCouponList<TokenRow>
      list={list}
      section={sections}
      spinner="whileMore"
      header={hasToolbar ? <ListToolbar {...toolbar} loading={list.reloading} /> : null}
      empty={getOwnedCouponsEmptyState(props.schemaType, props.onPressEmptyScreenButton)}
      // Include the type in the key, because a redemption task and a coupon token can have the same ID.
      keyExtractor={({ type, id }) => `listItem_${type}_${id}`}
      renderItem={({ item }) => (
        <Item {...item} enableUniqueByCoupon={enableUniqueByCoupon} onPress={() => props.onPressItem(item)} />
      )}
    />
  );
}
