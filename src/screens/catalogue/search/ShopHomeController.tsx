/*
 * Combines the order method and the departments' loading result into one state for the view, and
 * turns presses into navigation. A missing order method takes precedence over everything else, so
 * the customer is asked to choose one first.
 */
import { useEffect } from 'react';
import { useDepartments } from '@/components/catalogue/departments';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import { ShopHomeView, type ShopHomeViewProps } from './ShopHomeView';

/** Where shopping begins: the departments, the brands and the way to the search. */
export function ShopHomeController({ orderMethod }: { orderMethod: OrderMethod }) {
  const navigator = useNavigator<'ShopHome'>();
  const { departments, isLoading, failure, refresh } = useDepartments(orderMethod.commerceChannel);
  const canShop = OrderMethodService.isValid(orderMethod);
  useEffect(() => {
    const search = () => navigator.navigate('ProductSearch', { searchMode: true });
    const chooseFirst = () => navigator.navigate('OrderMethodModal', { onContinue: search });
    // Shares the search handler through the route's params. The effect runs again when `canShop`
    // changes, so the button stops asking for an order method once there is a valid one.
    navigator.setParams({ onSearchButtonPress: canShop ? search : chooseFirst });
  }, [navigator, canShop]);

  function state(): ShopHomeViewProps['state'] {
    if (!canShop) {
      return { status: 'noOrderMethod', onChoose: () => navigator.navigate('OrderMethodModal') };
    }
    // Departments that are already loaded win over a failure, so a failed refresh doesn't hide
    // them.
    if (departments.length) return { status: 'ready', departments };
    return failure && !isLoading ? { status: 'failed', failure, onRetry: refresh } : { status: 'loading' };
  }

  return (
    <ShopHomeView
      state={state()}
      onDepartmentPress={({ code, name }) =>
        navigator.navigate('Products', { title: name ?? '', filters: { departmentCode: code } })
      }
      onBrandsPress={() => navigator.navigate('Brands')}
    />
  );
}
