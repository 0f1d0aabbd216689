import { useEffect } from 'react';
import type { Query } from '@/api/client';
import { ApiParamsService } from '@/api/params';
import { useDepartments } from '@/components/catalogue/departments';
import { RetryOnReconnect } from '@/components/feedback/failure-view';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { SearchShopPageController } from './SearchShopPageController';
import { ShopHomeView } from './ShopHomeView';
import { useDineInCart } from './use-dine-in-cart';
import { useOrderRestriction } from './use-order-restriction';

interface ShopHomeControllerProps {
  orderMethod: OrderMethod;
  /** The name of the app's active route, which may be in another tab. */
  currentRoute?: string;
  departmentsQuery?: Query;
  dineInCartId?: string;
  isLoggedIn: boolean;
}

/** Renders the first screen of the shop tab: the landing page, or the reason why the customer can't order. */
export function ShopHomeController(props: ShopHomeControllerProps) {
  const { orderMethod, currentRoute, departmentsQuery, dineInCartId, isLoggedIn } = props;
  const { commerceChannel } = orderMethod;
  const navigator = useNavigator<'ShopHome'>();
  const isShopHomeVisible = useIsForeground() && currentRoute === 'ShopHome';
  const hasValidOrderMethod = OrderMethodService.isValid(orderMethod);
  const orderRestriction = useOrderRestriction(orderMethod, isShopHomeVisible);
  const emptyScreenReason = hasValidOrderMethod ? orderRestriction : 'noOrderMethod';
  const isAtTable = hasValidOrderMethod && orderMethod.code === 'dineIn';
  const dineInCart = useDineInCart({ isAtTable, commerceChannel, currentRoute });

  const { departments, isLoading, failure, refresh } = useDepartments(commerceChannel);
  // Check the menu filters every minute, because they can depend on the time of day.
  useMinuteClock();
  const isMenuOutdated = ApiParamsService.isMetaMenuFilterInvalidate(departmentsQuery);
  useEffect(() => {
    if (isShopHomeVisible && !orderRestriction && isMenuOutdated) void refresh();
  }, [isShopHomeVisible, orderRestriction, isMenuOutdated, refresh]);

  // Show failures only if the customer pulls to refresh. An automatic refresh can fail when the customer
  // returns, because phones often need a moment to reconnect.
  async function handlePullToRefresh() {
    const refreshFailure = await refresh();
    if (navigator.isFocused()) alertErrorMessage(refreshFailure);
  }

  useEffect(() => {
    const openSearch = () => navigator.navigate('ProductSearch', { searchMode: true });
    const selectOrderMethodFirst = () => navigator.navigate('OrderMethodModal', { onContinue: openSearch });
    navigator.setParams({ onSearchButtonPress: hasValidOrderMethod ? openSearch : selectOrderMethodFirst });
  }, [navigator, hasValidOrderMethod]);

  const openPlacedOrder = () =>
    dineInCart.cart && navigator.navigate('DineInOrderPlaced', { cart: dineInCart.cart });
  if (emptyScreenReason) {
    return (
      <ShopHomeView
        status="empty"
        reason={emptyScreenReason}
        onSelectOrderMethod={() => navigator.navigate('OrderMethodModal')}
        onViewPlacedOrders={isAtTable ? openPlacedOrder : undefined}
      />
    );
  }
  if (!departments.length && isLoading) return <ShopHomeView status="loading" />;
  if (!departments.length && failure)
    return <ShopHomeView status="failed" failure={failure} onRetry={refresh} />;

  const showsServiceMenu =
    SystemSettingService.getThemeConfig('screens.search.enableDineInCallForServiceMenu', false) &&
    isAtTable &&
    Boolean(dineInCartId) &&
    (currentRoute === 'ShopHome' || currentRoute === 'Products') &&
    isLoggedIn;
  return (
    <ShopHomeView status="ready" showsServiceMenu={showsServiceMenu} onDineInCartCheckout={openPlacedOrder}>
      {Boolean(failure) && <RetryOnReconnect onRetry={refresh} />}
      <SearchShopPageController
        orderMethod={orderMethod}
        departments={departments}
        cart={dineInCart.cart}
        shopPageRefreshing={isLoading}
        onDepartmentsRefresh={handlePullToRefresh}
        onDineInCartRefresh={dineInCart.refresh}
        onViewDineInOrderPlaced={openPlacedOrder}
      />
    </ShopHomeView>
  );
}
