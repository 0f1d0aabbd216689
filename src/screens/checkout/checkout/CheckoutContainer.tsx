/*
 * Gathers what the checkout needs from the route parameters and the app store, and hands it to
 * `CheckoutController` as plain props. A change to a selected store value therefore reaches the
 * checkout as a new prop.
 */
import { useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { CheckoutController } from './CheckoutController';

export function CheckoutContainer() {
  // Without the two flags, the route opens an ordinary checkout. `cart` has no default, so it can
  // be undefined.
  const { cart, isDineInOrderPlaced = false, showThankyouMessage = false } = useRouteParams<'Checkout'>();
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  const addresses = useAppSelector(({ userProfile }) => userProfile.deliveryAddresses);
  const areAddressesLoaded = useAppSelector(({ userProfile }) => userProfile.areAddressesLoaded);
  const stores = useAppSelector(({ stores }) => stores.stores);
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  return (
    <CheckoutController
      cart={cart}
      isDineInOrderPlaced={isDineInOrderPlaced}
      showThankyouMessage={showThankyouMessage}
      isLoggedIn={isLoggedIn}
      addresses={addresses}
      areAddressesLoaded={areAddressesLoaded}
      stores={stores}
      orderMethod={orderMethod}
    />
  );
}
