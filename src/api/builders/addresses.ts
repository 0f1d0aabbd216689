/*
 * Builds the queries for country lists. The configured query of a form is spread last, so it can
 * replace the page size of 999.
 */
import { createParamsBuilder, getConfiguredQuery } from './build';

const createCountriesParamsBuilder = (formName?: string) =>
  createParamsBuilder(() => ({
    extraParams: { pageSize: 999, ...(formName && getConfiguredQuery(`addresses.countries.${formName}`)) },
  }));

export const fetchCountriesParams = createCountriesParamsBuilder();
export const fetchCountriesRegistrationParams = createCountriesParamsBuilder('registration');
export const fetchCountriesDeliveryAddressesParams = createCountriesParamsBuilder('delivery_address');
