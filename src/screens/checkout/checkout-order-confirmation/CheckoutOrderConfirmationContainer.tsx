import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { CheckoutOrderConfirmationController } from './CheckoutOrderConfirmationController';

export function CheckoutOrderConfirmationContainer() {
  const { cart = { id: '' }, checkoutType } = useRouteParams<'CheckoutOrderConfirmationModal'>();
  const stores = useAppSelector(({ stores }) => stores.stores);
  return <CheckoutOrderConfirmationController cart={cart} checkoutType={checkoutType} stores={stores} />;
}
