/*
 * Combines the route params with the stores and delivery addresses from the app state, and passes
 * them to the controller.
 */
import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { CheckoutOrderConfirmationController } from './CheckoutOrderConfirmationController';

export function CheckoutOrderConfirmationContainer() {
  // The default cart only applies if the param is undefined, and gives the controller an object to
  // read.
  const { cart = { id: '' }, checkoutType } = useRouteParams<'CheckoutOrderConfirmationModal'>();
  const stores = useAppSelector(({ stores }) => stores.stores);
  const addresses = useAppSelector(({ userProfile }) => userProfile.deliveryAddresses);
  return (
    <CheckoutOrderConfirmationController
      cart={cart}
      checkoutType={checkoutType}
      stores={stores}
      addresses={addresses}
    />
  );
}
