import { useEffect } from 'react';
import type { Query } from '@/api/client';
import { ApiParamsService } from '@/api/params';
import { useDepartments } from '@/components/catalogue/departments';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { SearchShopPageController } from './SearchShopPageController';
import { ShopHomeView } from './ShopHomeView';
import { useDineInCart } from './use-dine-in-cart';
import { useOrderGates } from './use-order-gates';

interface ShopHomeControllerProps {
  orderMethod: OrderMethod;
  /** The active route of the whole application. */
  currentRoute?: string;
  departmentsQuery?: Query;
  dineInCartId?: string;
  isLoggedIn: boolean;
}

/** The home of the shop tab: says why nothing can be ordered, or shows the landing page. */
export function ShopHomeController(props: ShopHomeControllerProps) {
  const { orderMethod, currentRoute, departmentsQuery, dineInCartId, isLoggedIn } = props;
  const { commerceChannel } = orderMethod;
  const navigator = useNavigator<'ShopHome'>();
  const isActive = currentRoute === 'ShopHome';
  const canShop = OrderMethodService.isValid(orderMethod);
  const gate = useOrderGates(orderMethod, isActive);
  const obstacle = canShop ? gate : 'noOrderMethod';
  const isAtTable = !obstacle && orderMethod.code === 'dineIn';
  const dineIn = useDineInCart({ isAtTable, commerceChannel, currentRoute });

  const { departments, isLoading, failure, refresh } = useDepartments(commerceChannel);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a reply must not start the next request
  useEffect(() => {
    if (isActive && !gate && ApiParamsService.isMetaMenuFilterInvalidate(departmentsQuery)) refresh();
  }, [isActive, gate]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each failure
  useEffect(() => {
    if (departments.length && navigator.isFocused()) alertErrorMessage(failure);
  }, [failure]);

  useEffect(() => {
    const search = () => navigator.navigate('ProductSearch', { searchMode: true });
    const chooseFirst = () => navigator.navigate('OrderMethodModal', { onContinue: search });
    navigator.setParams({ onSearchButtonPress: canShop ? search : chooseFirst });
  }, [navigator, canShop]);

  if (obstacle) {
    return (
      <ShopHomeView
        status="empty"
        reason={obstacle}
        onChoose={() => navigator.navigate('OrderMethodModal')}
      />
    );
  }
  if (!departments.length && isLoading) return <ShopHomeView status="loading" />;
  if (!departments.length && failure)
    return <ShopHomeView status="failed" failure={failure} onRetry={refresh} />;

  const openPlacedOrder = () => dineIn.cart && navigator.navigate('DineInOrderPlaced', { cart: dineIn.cart });
  const showsServiceMenu =
    SystemSettingService.getThemeConfig('screens.search.enableDineInCallForServiceMenu', false) &&
    isAtTable &&
    Boolean(dineInCartId) &&
    (isActive || currentRoute === 'Products') &&
    isLoggedIn;
  return (
    <ShopHomeView status="ready" showsServiceMenu={showsServiceMenu} onDineInCartCheckout={openPlacedOrder}>
      <SearchShopPageController
        orderMethod={orderMethod}
        departments={departments}
        cart={dineIn.cart}
        shopPageRefreshing={isLoading}
        onDepartmentsRefresh={refresh}
        onDineInCartRefresh={dineIn.refresh}
        onViewDineInOrderPlaced={openPlacedOrder}
      />
    </ShopHomeView>
  );
}
