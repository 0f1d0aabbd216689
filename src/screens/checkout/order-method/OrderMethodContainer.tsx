/*
 * Connects the order method sheet to the route parameters and the store. The selectors pass down
 * the available methods, stores, sign-in state and addresses. The controller computes its initial
 * choice once per mount, so the key decides when that happens again.
 */
import { useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { OrderMethodController } from './OrderMethodController';

export function OrderMethodContainer() {
  const params = useRouteParams<'OrderMethodModal'>();
  const availableMethods = useAppSelector(OrderMethodService.getAvailableOrderMethod);
  const stores = useAppSelector((state) => state.stores.stores);
  // A failed request counts as done too. Otherwise, the sheet would stay in its loading state.
  const isStoreRequestDone = useAppSelector((state) => Boolean(state.stores.updatedAt || state.stores.error));
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  const addresses = useAppSelector(({ userProfile }) => userProfile.deliveryAddresses);
  return (
    <OrderMethodController
      // Remount the sheet when the stores have loaded, or when a link opens it with other parameters.
      key={`${params.code}/${params.storeCode}/${isStoreRequestDone}`}
      params={params}
      availableMethods={availableMethods}
      stores={stores}
      isStoreRequestDone={isStoreRequestDone}
      isLoggedIn={isLoggedIn}
      addresses={addresses}
    />
  );
}
