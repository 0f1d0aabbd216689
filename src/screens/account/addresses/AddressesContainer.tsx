import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { AddressesController } from './AddressesController';

export function AddressesContainer() {
  const { selectable = false, selectedAddress, onSelect } = useRouteParams<'AddressesHome'>();
  const addresses = useAppSelector(({ userProfile }) => userProfile.deliveryAddresses);
  const slugName = useAppSelector(({ cart }): string => cart.cart.meta?.databinShoppingListSlugName ?? '');
  return (
    <AddressesController
      addresses={addresses}
      slugName={slugName}
      selectable={selectable}
      selectedAddress={selectedAddress}
      onSelect={onSelect}
    />
  );
}
