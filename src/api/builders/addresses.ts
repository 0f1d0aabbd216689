import { createParamsBuilder, getConfiguredQuery } from './build';

const createCountriesBuilder = (context?: string) =>
  createParamsBuilder(() => ({
    extraParams: { pageSize: 999, ...(context && getConfiguredQuery(`addresses.countries.${context}`)) },
  }));

export const fetchCountriesParams = createCountriesBuilder();
export const fetchCountriesRegistrationParams = createCountriesBuilder('registration');
export const fetchCountriesDeliveryAddressesParams = createCountriesBuilder('delivery_address');
