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

const setFormat = (value: string) =>
  SystemSettingService.register({ systemSettings: [{ name: 'address_format', value }] });

test('returns the address fields that the country uses', () => {
  setFormat('street_line_1  state zip country');
  const field = { label: null, required: false, value: null, type: 'text' };
  expect(AddressService.getAddressFieldKeysByCountry('HK')).toEqual([
    { ...field, name: 'streetLine1', required: true },
    { ...field, name: 'state', label: 'Region', type: 'select' },
    { ...field, name: 'countryCode', label: 'Country', type: 'country' },
  ]);
  expect(AddressService.getAddressFieldKeysByCountry('XX')).toEqual(
    ['streetLine1', 'state', 'zip', 'countryCode'].map((name) => ({ ...field, name })),
  );
});

test('fetches the areas of a country as nested options', async () => {
  const options = await AddressService.getAddressFieldOptionsByCountry('HK');
  expect(options).toMatchObject({ HK: { code: 'HK', name: 'Hong Kong' } });
  const { stateList } = AddressService.getSelectableAddressFieldOptionLists({ options, countryCode: 'HK' });
  expect(stateList.map(({ code }) => code)).toContain('九龍');
});

const createArea = (code: string) => ({ code, name: code });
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

test.each([
  [{ countryCode: 'HK' }, [2, 0, 0]],
  [{ countryCode: 'HK', state: 'one city' }, [2, 1, 1]],
  [{ countryCode: 'HK', state: 'two cities' }, [2, 2, 0]],
  [{ countryCode: 'HK', state: 'two cities', city: 'b' }, [2, 2, 1]],
  [{ countryCode: 'MO' }, [0, 0, 0]],
  [{}, [0, 0, 0]],
])('returns the state, city and district options for %j', (selectedAreas, lengths) => {
  const { stateList, cityList, districtList } = AddressService.getSelectableAddressFieldOptionLists({
    options,
    ...selectedAreas,
  });
  expect([stateList, cityList, districtList].map((list) => list.length)).toEqual(lengths);
});
