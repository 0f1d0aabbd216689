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
import { hasUsableToken, toSections, toTokenRows } from './token-rows';
import { useRedeemTasks } from './use-redeem-tasks';

const GROUP_SCHEMA = 'couponTokensGroupByCoupon';

interface CouponTokensControllerProps {
  schemaType: string;
  filters?: { couponId?: number | string };
  store?: Store | null;
  /** Whether to offer coupons for an order. This hides those that are being sent to a friend. */
  isForCart: boolean;
  couponTokens: CouponToken[];
  redeemCouponTasks: RedeemCouponTask[];
}

/** Lists the customer's coupons, or only the tokens of one coupon if it is opened as a group. */
export function CouponTokensController(props: CouponTokensControllerProps) {
  const { schemaType, filters, store, isForCart, couponTokens, redeemCouponTasks } = props;
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const { getThemeConfig } = SystemSettingService;
  const isGroup = schemaType === GROUP_SCHEMA;
  const enableUniqueByCoupon = !isGroup && getThemeConfig('screens.couponTokens.enableUniqueByCoupon', true);
  const enableFilters = !isGroup && getThemeConfig('screens.myCoupons.enableFilters', false);
  const twoColumns = getThemeConfig('screens.myCoupons.twoColumns', false);
  const { toolbar, order, ...toolbarState } = useCouponToolbar('couponTokens', enableFilters, store);

  const query = {
    schemaType,
    ...toolbarState.query,
    ...filters,
    ...(enableUniqueByCoupon && { uniqueByCoupon: true }),
  };
  const list = usePagedList(
    'couponTokens',
    async (scope) => {
      const page = await fetchCouponTokens(query, scope);
      // Keep the added tokens when a group loads, because the list below still shows those of other coupons.
      if (!isGroup) dispatch(clearCouponTokensAction());
      return page;
    },
    { query, onFailure: (failure) => navigator.isFocused() && alertErrorMessage(failure) },
  );
  useOnOwnedCouponsChanged(list.refresh);
  useOnNewDay(list.refresh);
  useRedeemTasks(redeemCouponTasks);

  const sections = useMemo(() => {
    const rows = isGroup ? toTokenRows(list.items) : toTokenRows(list.items, couponTokens, redeemCouponTasks);
    const visibleRows = isForCart ? rows.filter((row) => hasUsableToken(row, enableUniqueByCoupon)) : rows;
    return toSections(visibleRows, order, twoColumns ? 2 : 1);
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
      navigator.navigate('CouponTokensGroup', {
        filters: { couponId: coupon.id },
        schemaType: GROUP_SCHEMA,
        title,
      });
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
