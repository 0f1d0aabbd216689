import { builder, querySetting } from './build';

const countries = (setting?: string) =>
  builder(() => ({ extraParams: { pageSize: 999, ...(setting && querySetting(setting)) } }));

export const fetchCountriesParams = countries();
export const fetchCountriesRegistrationParams = countries('addresses.countries.registration');
export const fetchCountriesDeliveryAddressesParams = countries('addresses.countries.delivery_address');
