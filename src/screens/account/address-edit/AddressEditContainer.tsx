import { useRouteParams } from '@/core/navigator';
import { SystemSettingService } from '@/core/settings';
import { useAppSelector } from '@/core/store';
import { CountryService } from '@/services/address/country-service';
import { AddressEditController } from './AddressEditController';
import { getInitialAddress } from './address-fields';

export function AddressEditContainer() {
  // Re-render when the countries change. `CountryService` reads them from the store without subscribing.
  useAppSelector(({ country }) => country.countries);
  const {
    address,
    isModal = false,
    selectable = false,
    onRefresh,
    onSelect,
  } = useRouteParams<'AddressEdit'>();
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const country = CountryService.getDefaultDeliveryCountry();
  return (
    <AddressEditController
      key={address?.id}
      address={getInitialAddress(address, user, country)}
      defaultDeliveryCountry={country}
      latLongAreMandatory={Boolean(
        SystemSettingService.get('address.delivery_address.lat_long_are_mandatory'),
      )}
      isModal={isModal}
      selectable={selectable}
      onRefresh={onRefresh}
      onSelect={onSelect}
    />
  );
}
