/*
 * Arranges the loaded coupons into titled sections and renders them below a button for entering a
 * redemption code and the list toolbar. The sections are derived from the items, the sorting and
 * the column count, while paging stays with `list`. Presses go back to the controller through the
 * callbacks.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PagedCouponList } from '@/components/coupons/coupon-section-list/PagedCouponList';
import { type CouponSorting, createSectionTitleGetter } from '@/components/coupons/coupon-sorting';
import { ListToolbar, type ListToolbarProps } from '@/components/lists/list-toolbar/ListToolbar';
import type { PagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import type { Coupon } from '@/core/records';
import { convertItemsToSectionList } from '@/helpers/lists';
import { CouponMarketGridItem, CouponMarketItem } from './CouponMarketItem';
import styles from './styles';

export interface CouponsViewProps {
  list: PagedList<Coupon>;
  sorting: CouponSorting;
  toolbar: ListToolbarProps<string>;
  twoColumns: boolean;
  hideLoyaltyPoints: boolean;
  onPressItem: (coupon: Coupon) => void;
  onPressAddRedemptionCode: () => void;
}

export function CouponsView({
  list,
  sorting,
  toolbar,
  twoColumns,
  hideLoyaltyPoints,
  ...props
}: CouponsViewProps) {
  const { items } = list;
  // The title getter receives all items as well as the sorting, because a title can depend on the
  // whole list: group names serve as titles only if some coupon has a group. Each newly loaded
  // page therefore rebuilds all sections. Without the memo, every render would do so, even one
  // that only changes the toolbar's loading state.
  const sections = useMemo(
    () =>
      convertItemsToSectionList({
        items,
        numColumns: twoColumns ? 2 : 1,
        sectionTitle: createSectionTitleGetter('coupons', sorting, items, (coupon) => ({
          coupon,
          endsAt: coupon.endAt,
        })),
      }),
    [items, sorting, twoColumns],
  );
  // This choice must agree with `numColumns` above, since grid cards are meant for rows of two.
  // Both follow `twoColumns`.
  const Item = twoColumns ? CouponMarketGridItem : CouponMarketItem;
  return (
    <PagedCouponList<Coupon>
      list={list}
      section={sections}
      spinner="whileMore"
      header={
        <>
          <View style={styles().codeButton}>
            <Button
              fullWidth
              title={t('screens.coupons.button.addRedemptionCode')}
              onPress={props.onPressAddRedemptionCode}
            />
          </View>
          <ListToolbar {...toolbar} loading={list.reloading} />
        </>
      }
      empty={{ title: t('screens.couponsHome.emptyScreen.title') }}
      renderItem={({ item }) => (
        <Item coupon={item} hideLoyaltyPoints={hideLoyaltyPoints} onPress={() => props.onPressItem(item)} />
      )}
    />
  );
}
