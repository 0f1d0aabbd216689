import { useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { OrderMethodController } from './OrderMethodController';

export function OrderMethodContainer() {
  const params = useRouteParams<'OrderMethodModal'>();
  const available = useAppSelector(OrderMethodService.getAvailableOrderMethod);
  const stores = useAppSelector((state) => state.stores.stores);
  const areStoresSettled = useAppSelector((state) => Boolean(state.stores.updatedAt || state.stores.error));
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  const addresses = useAppSelector(({ userProfile }) => userProfile.deliveryAddresses);
  return (
    <OrderMethodController
      // A link that arrives while the sheet is open starts it again.
      key={`${params.code}/${params.storeCode}/${areStoresSettled}`}
      params={params}
      available={available}
      stores={stores}
      areStoresSettled={areStoresSettled}
      isLoggedIn={isLoggedIn}
      addresses={addresses}
    />
  );
}
