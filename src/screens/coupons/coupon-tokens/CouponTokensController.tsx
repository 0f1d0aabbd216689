import { useMemo } from 'react';
import { fetchCouponTokens } from '@/api/endpoints/coupons';
import { useOnOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useCouponToolbar } from '@/components/coupons/use-coupon-toolbar';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import { usePagedList } from '@/components/lists/paged-list';
import { clearCouponTokensAction } from '@/core/actions';
import { useNavigator } from '@/core/navigator';
import type { CouponToken, RedeemCouponTask, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { CouponTokensView } from './CouponTokensView';
import { hasCouponAtHand, rowsOf, sectionsOf } from './token-rows';
import { useRedeemTasks } from './use-redeem-tasks';

const GROUP = 'couponTokensGroupByCoupon';

interface CouponTokensControllerProps {
  schemaType: string;
  filters?: { couponId?: number | string };
  store?: Store | null;
  /** The list offers coupons for an order, so those on their way to a friend are left out. */
  isForCart: boolean;
  couponTokens: CouponToken[];
  redeemCouponTasks: RedeemCouponTask[];
}

/** The customer's own coupons, or those of one coupon when it is opened as a group. */
export function CouponTokensController(props: CouponTokensControllerProps) {
  const { schemaType, filters, store, isForCart, couponTokens, redeemCouponTasks } = props;
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const { getThemeConfig } = SystemSettingService;
  const isGroup = schemaType === GROUP;
  const enableUniqueByCoupon = !isGroup && getThemeConfig('screens.couponTokens.enableUniqueByCoupon', true);
  const enableFilters = !isGroup && getThemeConfig('screens.myCoupons.enableFilters', false);
  const twoColumns = getThemeConfig('screens.myCoupons.twoColumns', false);
  const { toolbar, order, ...chosen } = useCouponToolbar('couponTokens', enableFilters, store);

  const query = {
    schemaType,
    ...chosen.query,
    ...filters,
    ...(enableUniqueByCoupon && { uniqueByCoupon: true }),
  };
  const list = usePagedList(
    'couponTokens',
    async (scope) => {
      const page = await fetchCouponTokens(query, scope);
      // A group's page lacks the other coupons, which the list beneath still takes from the store.
      if (!isGroup) dispatch(clearCouponTokensAction());
      return page;
    },
    { query, onFailure: (failure) => navigator.isFocused() && alertErrorMessage(failure) },
  );
  useOnOwnedCouponsChanged(list.refresh);
  useOnNewDay(list.refresh);
  useRedeemTasks(redeemCouponTasks);

  const sections = useMemo(() => {
    const rows = isGroup ? rowsOf(list.items) : rowsOf(list.items, couponTokens, redeemCouponTasks);
    const offered = isForCart ? rows.filter((row) => hasCouponAtHand(row, enableUniqueByCoupon)) : rows;
    return sectionsOf(offered, order, twoColumns ? 2 : 1);
  }, [
    isGroup,
    isForCart,
    enableUniqueByCoupon,
    list.items,
    couponTokens,
    redeemCouponTasks,
    order,
    twoColumns,
  ]);

  function onPressItem({ id, coupon }: CouponToken) {
    if (enableUniqueByCoupon && coupon && (coupon.usableCouponTokenCount ?? 0) > 1) {
      const title = coupon.name ?? undefined;
      navigator.navigate('CouponTokensGroup', { filters: { couponId: coupon.id }, schemaType: GROUP, title });
    } else {
      navigator.navigate('CouponTokenDetail', { couponTokenId: id });
    }
  }

  return (
    <CouponTokensView
      list={list}
      sections={sections}
      toolbar={toolbar}
      schemaType={schemaType}
      twoColumns={twoColumns}
      enableUniqueByCoupon={enableUniqueByCoupon}
      onPressItem={onPressItem}
      onPressEmptyScreenButton={() => navigator.navigate('Coupons')}
    />
  );
}
