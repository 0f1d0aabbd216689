/*
 * Builds the list of a customer's coupon tokens from the loaded pages, the tokens added locally to
 * the store and the redemption tasks. The toolbar, the route's filters and the theme settings
 * determine the query. The merged rows are then reduced to usable ones if a coupon is being
 * selected for the cart, and finally sorted into sections. The list refreshes when the owned
 * coupons change, and the tasks are polled alongside it.
 */
import { useMemo } from 'react';
import { fetchCouponTokens } from '@/api/endpoints/coupons';
import { useOnOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useCouponToolbar } from '@/components/coupons/use-coupon-toolbar';
import { usePagedList } from '@/components/lists/paged-list';
import { clearCouponTokensAction } from '@/core/actions';
import { useNavigator } from '@/core/navigator';
import type { CouponToken, RedeemCouponTask, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { CouponTokensView } from './CouponTokensView';
import { hasUsableToken, toTokenRows, toTokenSections } from './token-rows';
import { useRedeemTaskPolling } from './use-redeem-task-polling';

const SINGLE_COUPON_SCHEMA_TYPE = 'couponTokensGroupByCoupon';

interface CouponTokensControllerProps {
  schemaType: string;
  filters?: { couponId?: number | string };
  store?: Store | null;
  /** Whether the customer is selecting a coupon for the cart. The list then hides unusable coupons. */
  isSelectingForCart: boolean;
  couponTokens: CouponToken[];
  redeemCouponTasks: RedeemCouponTask[];
}

/** Lists all coupons that the customer owns, or the tokens of a single coupon, depending on `schemaType`. */
export function CouponTokensController(props: CouponTokensControllerProps) {
  const { schemaType, filters, store, isSelectingForCart, couponTokens, redeemCouponTasks } = props;
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const { getThemeConfig } = SystemSettingService;
  const showsSingleCoupon = schemaType === SINGLE_COUPON_SCHEMA_TYPE;
  // Grouping lets one row stand for several tokens of a coupon. It is off for a single coupon,
  // whose tokens must appear separately.
  const enableUniqueByCoupon =
    !showsSingleCoupon && getThemeConfig('screens.couponTokens.enableUniqueByCoupon', true);
  const enableFilters = !showsSingleCoupon && getThemeConfig('screens.myCoupons.enableFilters', false);
  const twoColumns = getThemeConfig('screens.myCoupons.twoColumns', false);
  const { toolbar, sorting, ...toolbarState } = useCouponToolbar('couponTokens', enableFilters, store);

  // Later entries win, so a route filter such as `couponId` overrides a toolbar value of the same
  // name. `uniqueByCoupon` is omitted when off, not sent as false.
  const query = {
    schemaType,
    ...toolbarState.query,
    ...filters,
    ...(enableUniqueByCoupon && { uniqueByCoupon: true }),
  };
  const list = usePagedList(
    'couponTokens',
    async (scope) => {
      // The store is cleared after this request, so a failed load leaves the locally added tokens
      // in the list.
      const page = await fetchCouponTokens(query, scope);
      // Keep the locally added tokens while a single coupon is shown, because the list of all coupons still
      // needs them.
      if (!showsSingleCoupon) dispatch(clearCouponTokensAction());
      return page;
    },
    {
      query,
      revalidatesOnReturn: true,
      // The list can reload while another screen is in front, and a failure then raises no alert
      // over that screen.
      onFailure: (failure) => navigator.isFocused() && alertErrorMessage(failure),
    },
  );
  useOnOwnedCouponsChanged(list.refresh);
  useRedeemTaskPolling(redeemCouponTasks);

  const sections = useMemo(() => {
    // The store's tokens and tasks may belong to other coupons, so they are left out when a single
    // coupon is shown.
    const rows = showsSingleCoupon
      ? toTokenRows(list.items)
      : toTokenRows(list.items, couponTokens, redeemCouponTasks);
    // The filter must know whether rows are grouped, because a grouped row represents more than
    // the token it carries.
    const visibleRows = isSelectingForCart
      ? rows.filter((row) => hasUsableToken(row, enableUniqueByCoupon))
      : rows;
    return toTokenSections(visibleRows, sorting, twoColumns ? 2 : 1);
  }, [
    showsSingleCoupon,
    isSelectingForCart,
    enableUniqueByCoupon,
    list.items,
    couponTokens,
    redeemCouponTasks,
    sorting,
    twoColumns,
  ]);

  function onPressItem({ id, coupon }: CouponToken) {
    // With grouping on, a coupon with 3 usable tokens opens the list of its tokens. With a count
    // of 1, or a missing count, which is read as 0, the press opens the token itself.
    if (enableUniqueByCoupon && coupon && (coupon.usableCouponTokenCount ?? 0) > 1) {
      const title = coupon.name ?? undefined;
      navigator.navigate('CouponTokensGroup', {
        filters: { couponId: coupon.id },
        schemaType: SINGLE_COUPON_SCHEMA_TYPE,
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
