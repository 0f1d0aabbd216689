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

test('the country decides which parts an address has', () => {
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

test('the areas of a country can be chosen one below the other', async () => {
  const options = await AddressService.getAddressFieldOptionsByCountry('HK');
  expect(options).toMatchObject({ HK: { code: 'HK', name: 'Hong Kong' } });
  const { stateList } = AddressService.getSelectableAddressFieldOptionLists({ options, countryCode: 'HK' });
  expect(stateList.map(({ code }) => code)).toContain('九龍');
});

const leaf = (code: string) => ({ code, name: code });
const options = {
  HK: {
    code: 'HK',
    children: [
      { ...leaf('one city'), children: [{ ...leaf('a'), children: [leaf('a1')] }] },
      { ...leaf('two cities'), children: [{ ...leaf('b'), children: [leaf('b1')] }, leaf('c')] },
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
])('the choices for %j', (chosen, lengths) => {
  const { stateList, cityList, districtList } = AddressService.getSelectableAddressFieldOptionLists({
    options,
    ...chosen,
  });
  expect([stateList, cityList, districtList].map((list) => list.length)).toEqual(lengths);
});
