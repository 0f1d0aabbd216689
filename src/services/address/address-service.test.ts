/*
 * Checks how `AddressService` builds form fields from the address format and the country list, and
 * how it narrows nested areas to option lists. The country list is put into the shared store once
 * before the tests, and the second test loads real areas from the test server. The table at the
 * end needs neither, because it passes its own small area tree.
 */
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import { AddressService } from './address-service';

const shop = setupTestServer();

const countries = [
  {
    alpha2: 'HK',
    name: 'Hong Kong',
    labels: { country: 'Country', state: 'Region' },
    selectableFields: ['state', 'country'],
    zipHide: true,
    streetLine1Required: true,
  },
];

beforeAll(() => {
  stateStore.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: shop.url });
  stateStore.dispatch({ type: 'COUNTRY_LIST_LOADED', countries });
});

const setAddressFormat = (value: string) =>
  SystemSettingService.register({ systemSettings: [{ name: 'address_format', value }] });

test('returns only the address fields that the country uses', () => {
  // The double space yields an empty part when the format is split, which must not become a field.
  setAddressFormat('street_line_1  state zip country');
  const field = { label: null, required: false, value: null, type: 'text' };
  expect(AddressService.getAddressFieldKeysByCountry('HK')).toEqual([
    { ...field, name: 'streetLine1', required: true },
    { ...field, name: 'state', label: 'Region', type: 'select' },
    { ...field, name: 'countryCode', label: 'Country', type: 'country' },
  ]);
  // An unknown country resolves to an empty object, so nothing is hidden, labelled or required.
  // Even the country field stays plain text, because that type needs an `alpha2`.
  expect(AddressService.getAddressFieldKeysByCountry('XX')).toEqual(
    ['streetLine1', 'state', 'zip', 'countryCode'].map((name) => ({ ...field, name })),
  );
});

test('fetches a country’s states, cities and districts as nested options', async () => {
  const options = await AddressService.getAddressFieldOptionsByCountry('HK');
  expect(options).toMatchObject({ HK: { code: 'HK', name: 'Hong Kong' } });
  const { stateList } = AddressService.getSelectableAddressFieldOptionLists({ options, countryCode: 'HK' });
  expect(stateList.map(({ code }) => code)).toContain('九龍');
});

const createArea = (code: string) => ({ code, name: code });
/**
 * "one city" has a single city with one district. "two cities" has city "b" with one district and
 * city "c" with no `children` at all.
 */
const options = {
  HK: {
    code: 'HK',
    children: [
      { ...createArea('one city'), children: [{ ...createArea('a'), children: [createArea('a1')] }] },
      {
        ...createArea('two cities'),
        children: [{ ...createArea('b'), children: [createArea('b1')] }, createArea('c')],
      },
    ],
  },
};

// The numbers are the expected counts of states, cities and districts. For "one city", the list
// [2, 1, 1] includes district "a1" although no city is passed.
test.each([
  ['lists only the states if no state is selected', { countryCode: 'HK' }, [2, 0, 0]],
  [
    'lists the districts of a state’s only city even if no city is selected',
    { countryCode: 'HK', state: 'one city' },
    [2, 1, 1],
  ],
  ['lists the cities of the selected state', { countryCode: 'HK', state: 'two cities' }, [2, 2, 0]],
  [
    'lists the districts of the selected city',
    { countryCode: 'HK', state: 'two cities', city: 'b' },
    [2, 2, 1],
  ],
  ['lists no areas for an unknown country', { countryCode: 'MO' }, [0, 0, 0]],
  ['lists no areas if no country is selected', {}, [0, 0, 0]],
])('%s', (_title, selectedAreas, lengths) => {
  const { stateList, cityList, districtList } = AddressService.getSelectableAddressFieldOptionLists({
    options,
    ...selectedAreas,
  });
  expect([stateList, cityList, districtList].map((list) => list.length)).toEqual(lengths);
});
