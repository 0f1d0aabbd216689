import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { ShopHomeController } from './ShopHomeController';

export function ShopHomeContainer() {
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const currentRoute = useAppSelector(({ app }) => app.currentRoute?.routeName);
  const departmentsQuery = useAppSelector(({ department }) => department.query);
  const dineInCartId = useAppSelector(({ cart }) => cart.cartIds[orderMethod.commerceChannel]);
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  // Subscribe to the stores, because changed opening hours have to re-render the screen.
  useAppSelector(({ stores }) => stores.stores);
  return (
    <ShopHomeController
      orderMethod={orderMethod}
      currentRoute={currentRoute}
      departmentsQuery={departmentsQuery}
      dineInCartId={dineInCartId}
      isLoggedIn={isLoggedIn}
    />
  );
}
