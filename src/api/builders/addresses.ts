import { builder, querySetting } from './build';

const countries = (place?: string) =>
  builder(() => ({
    extraParams: { pageSize: 999, ...(place && querySetting(`addresses.countries.${place}`)) },
  }));

export const fetchCountriesParams = countries();
export const fetchCountriesRegistrationParams = countries('registration');
export const fetchCountriesDeliveryAddressesParams = countries('delivery_address');
