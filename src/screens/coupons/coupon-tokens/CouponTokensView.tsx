import { CouponTokenGridItem } from '@/components/coupons/coupon-grid-card/CouponTokenGridItem';
import type { CouponSection } from '@/components/coupons/coupon-section-list/CouponSectionList';
import {
  getNoTokensMessage,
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
  // Keep the toolbar after a failure or with a filter, so that the customer can change the selection.
  const hasToolbar = sections.length > 0 || Boolean(toolbar.filterValue) || list.status === 'failed';
  return (
    <PagedCouponList<TokenRow>
      list={list}
      section={sections}
      spinner="whileMore"
      header={hasToolbar ? <ListToolbar {...toolbar} loading={list.reloading} /> : null}
      empty={getNoTokensMessage(props.schemaType, props.onPressEmptyScreenButton)}
      // Include the type, because a task and a token may have the same ID.
      keyExtractor={({ type, id }) => `listItem_${type}_${id}`}
      renderItem={({ item }) => (
        <Item {...item} enableUniqueByCoupon={enableUniqueByCoupon} onPress={() => props.onPressItem(item)} />
      )}
    />
  );
}
