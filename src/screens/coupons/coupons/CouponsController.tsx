/*
 * Connects the list of redeemable coupons to its data and navigation. The toolbar hook yields the
 * `query` for the request and the `sorting` for the section titles, so a toolbar choice affects
 * both. The view gets the paged list, the theme settings and the press handlers.
 */
import { fetchCoupons } from '@/api/endpoints/coupons';
import { useCouponToolbar } from '@/components/coupons/use-coupon-toolbar';
import { usePagedList } from '@/components/lists/paged-list';
import { useNavigator } from '@/core/navigator';
import type { RedeemCouponTask } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { CouponsView } from './CouponsView';

/** Lists the coupons that the customer can redeem. */
export function CouponsController() {
  const navigator = useNavigator();
  const { getThemeConfig } = SystemSettingService;
  const { toolbar, query, sorting } = useCouponToolbar(
    'coupons',
    getThemeConfig('screens.coupons.enableFilters', false),
  );
  const list = usePagedList('coupons', (scope) => fetchCoupons(query, scope), { query });

  // Exactly one task opens its own detail screen: `[{ id: 7 }]` leads to CouponTokenDetail with
  // task 7. With no task or with several there is no single target, so MyCoupons opens. The
  // default value covers a call without arguments.
  function onRedemptionCompleted([task, ...otherTasks]: RedeemCouponTask[] = []) {
    if (task && !otherTasks.length) navigator.navigate('CouponTokenDetail', { redeemCouponTaskId: task.id });
    else navigator.navigate('MyCoupons');
  }

  return (
    <CouponsView
      list={list}
      sorting={sorting}
      toolbar={toolbar}
      twoColumns={getThemeConfig('screens.coupons.twoColumns', false)}
      hideLoyaltyPoints={getThemeConfig('hideLoyaltyPoints', false)}
      onPressItem={({ id }) => navigator.navigate('CouponDetail', { couponId: id })}
      onPressAddRedemptionCode={() =>
        navigator.navigate('RedeemCouponByCodeModal', { onRedemptionCompleted })
      }
    />
  );
}
