import type { DeliveryAddress } from '@/core/records';
import * as build from '../builders/addresses';
import type { Query } from '../client';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, allowMissingRecord, createEndpoint, type Id, isRecordOrList } from '../endpoint';

/** An address as entered in a form. Its coordinates can be strings. */
export type AddressInput = Omit<Partial<DeliveryAddress>, 'lat' | 'long'> & {
  lat?: number | string | null;
  long?: number | string | null;
};

function parseCoordinate(value: AddressInput['lat']) {
  const coordinate = Number.parseFloat(String(value));
  return Number.isFinite(coordinate) ? coordinate : null;
}

const buildAddressBody = ({
  firstName,
  lastName,
  phone,
  district,
  city,
  state,
  zip,
  countryCode,
  isBilling = false,
  isPrimary = false,
  streetLine1,
  streetLine2,
  lat,
  long,
}: AddressInput) => ({
  data: {
    deliveryAddress: {
      firstName,
      lastName,
      phone,
      district,
      city,
      state,
      zip,
      country: countryCode,
      isBilling,
      isPrimary,
      street_line_1: streetLine1,
      street_line_2: streetLine2 || '',
      lat: parseCoordinate(lat),
      long: parseCoordinate(long),
    },
  },
});

export const createDeliveryAddress = createEndpoint('createDeliveryAddress', {
  method: 'post',
  recordKey: 'deliveryAddress',
  request: ({ address }: { address: AddressInput }) => ({
    path: ['delivery_addresses'],
    required: [{ address }],
    body: buildAddressBody({ ...address }),
  }),
});

export const updateDeliveryAddress = createEndpoint('updateDeliveryAddress', {
  method: 'put',
  recordKey: 'deliveryAddress',
  request: ({ address }: { address: AddressInput }) => ({
    path: ['delivery_addresses', { id: address?.id }],
    body: buildAddressBody({ ...address }),
  }),
});

export const deleteDeliveryAddress = createEndpoint('deleteDeliveryAddress', {
  method: 'delete',
  request: ({ id }: { id: Id }) => ({
    path: ['delivery_addresses', { id }],
    body: { data: { deliveryAddress: {} } },
  }),
});

export const fetchDeliveryAddress = createEndpoint('fetchDeliveryAddress', {
  recordKey: 'deliveryAddress',
  request: ({ id }: { id: Id }) => ({ path: ['delivery_addresses', { id }] }),
});

interface PagingArguments {
  page?: number;
  pageSize?: number;
  pageCountless?: boolean;
}

export const fetchDeliveryAddresses = createEndpoint('fetchDeliveryAddresses', {
  listKey: 'deliveryAddresses',
  request: ({ page = 1, ...paging }: PagingArguments) => ({
    path: ['delivery_addresses'],
    query: { includes: 'user_address_info', page, ...paging },
  }),
});

export const fetchDeliveryAddressesAll = createFetchAll('deliveryAddresses', fetchDeliveryAddresses);

export const fetchCountries = createEndpoint('fetchCountries', {
  listKey: 'countries',
  builders: {
    default: build.fetchCountriesParams,
    registration: build.fetchCountriesRegistrationParams,
    deliveryAddresses: build.fetchCountriesDeliveryAddressesParams,
  },
  request: ({ extraParams, page = 1 }: Arguments & { extraParams?: Query }) => ({
    path: ['addresses/countries'],
    query: { ...extraParams, page },
  }),
  transformItems: (countries, { preferredIso3166 }) => {
    const preferredCountryCodes: unknown[] = [preferredIso3166].flat();
    return countries
      .filter((country) => country?.alpha2)
      .map((country) => ({ ...country, preferred: preferredCountryCodes.includes(country.alpha2) }));
  },
});

export const fetchCountriesAll = createFetchAll('countries', fetchCountries);

/**
 * Fetches a country's states, cities and districts as a tree. The tree's keys are area codes, which must not
 * be converted to camel case.
 */
export const fetchStatesCitiesAndDistricts = createEndpoint('fetchStatesCitiesAndDistricts', {
  recordKey: 'states',
  isRecordValid: isRecordOrList,
  camelCaseStopPaths: ['data.states'],
  request: ({ code }: { code: Id }) => ({
    path: ['addresses/countries', { code }, 'states_cities_districts'],
  }),
});

export const fetchStreet = createEndpoint('fetchStreet', {
  recordKey: 'streetLine1',
  isRecordValid: allowMissingRecord,
  request: ({ code, state, city, district }: { code: Id; state: Id; city: Id; district: Id }) => ({
    path: [
      'addresses/countries',
      { code },
      'states_cities_districts',
      { state },
      { city },
      { district },
      'streets',
    ],
  }),
});

export const fetchAddressZip = createEndpoint('fetchAddressZip', {
  recordKey: 'zip',
  isRecordValid: allowMissingRecord,
  request: ({ countryCode, ...query }: Query & { countryCode: Id }) => ({
    path: ['addresses/countries', { countryCode }, 'resolve/zip'],
    query,
  }),
});

export const fetchAddressAutoFillByZip = createEndpoint('fetchAddressAutoFillByZip', {
  request: ({ countryCode, zipCode }: { countryCode: Id; zipCode: Id }) => ({
    isUnversioned: true,
    path: ['address_helper/countries', { countryCode }, 'zip', { zipCode: zipCode && `${zipCode}.json` }],
  }),
});
