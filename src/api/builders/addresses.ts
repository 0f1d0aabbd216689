import { createParamsBuilder, getConfiguredQuery } from './build';

const countries = (place?: string) =>
  createParamsBuilder(() => ({
    extraParams: { pageSize: 999, ...(place && getConfiguredQuery(`addresses.countries.${place}`)) },
  }));

export const fetchCountriesParams = countries();
export const fetchCountriesRegistrationParams = countries('registration');
export const fetchCountriesDeliveryAddressesParams = countries('delivery_address');
