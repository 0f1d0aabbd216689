/*
 * Covers three services that all read the country list in the store: the choice of the default
 * country, the splitting of stored phone numbers, and the conversion of map results to address
 * fields. Each part loads its own list first, since the default country decides the fallback
 * calling code and which fields are selectable. In the first test, the steps build on each other,
 * so their order matters.
 */
import { COUNTRY_LIST_LOADED } from '@/core/action-types';
import type { Country } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { deviceFake } from '@/platform/device/fake';
import { fetchCountriesAction } from '@/services/actions';
import { CountryService } from './country-service';
import { GoogleMapsService } from './google-maps-service';
import { PhoneService } from './phone-service';

/**
 * MO comes first, so a result of HK or TW proves that a rule other than list order picked the
 * country.
 */
const COUNTRIES: Country[] = [
  { alpha2: 'MO', callingCode: '+853' },
  { alpha2: 'HK', callingCode: '+852', selectableFields: ['state', 'district'] },
  { alpha2: 'TW', callingCode: '+886' },
];

/**
 * The extra setting keeps the list from being empty when `values` is empty.
 */
const registerSettings = (values: Record<string, unknown>) =>
  SystemSettingService.register({
    systemSettings: Object.entries({ other: 1, ...values }).map(([name, value]) => ({ name, value })),
  });

const loadDefaultCountry = async () => {
  await stateStore.dispatch(fetchCountriesAction({ countries: COUNTRIES }));
  return stateStore.getState().country.defaultCountry?.alpha2;
};

test('defaults to the SIM card’s country, then the configured country, then the first country in the list', async () => {
  registerSettings({});
  deviceFake.carrierCountry = null;
  // No countries are loaded yet and no calling code is configured, so this reaches the hard-coded
  // last resort. It has to run before the first `loadDefaultCountry`.
  expect(CountryService.getDefaultCountryCallingCode()).toBe('+852');
  expect(await loadDefaultCountry()).toBe('MO');
  // The number 852 is turned into "+852" before it is compared with the countries' calling codes.
  registerSettings({ 'phone.country_calling_code.default': 852 });
  expect(await loadDefaultCountry()).toBe('HK');
  // The carrier reports lower case, while the list uses upper case. The configured 852 is still
  // set, so TW also shows that the SIM card wins.
  deviceFake.carrierCountry = 'tw';
  expect(await loadDefaultCountry()).toBe('TW');

  // TW is the default now and is kept wherever it is allowed, even as the second code. Otherwise
  // the first allowed code counts, and a code that isn't in the list gives an empty object.
  expect(CountryService.getDefaultCountry(['HK', 'TW']).alpha2).toBe('TW');
  expect(CountryService.getDefaultCountry(['MO']).alpha2).toBe('MO');
  expect(CountryService.getDefaultCountry(['JP'])).toEqual({});
  registerSettings({
    'api.v2.addresses.countries.delivery_address.mobile.query': { iso3166Eq: ['HK', 'MO'] },
  });
  expect(CountryService.getDefaultDeliveryCountry().alpha2).toBe('HK');
});

// The last row has a lone "+", which counts as no calling code, so the default country's "+886" is
// used.
test.each([
  [{ phone: '+852 12345678', phoneData: { countryCallingCode: '852' } }, '+852', '12345678'],
  [{ phone: '+85312345678', countryCallingCode: '+853' }, '+853', '12345678'],
  [{ phone: null, countryCallingCode: '+' }, '+886', ''],
])('splits the stored phone number %j into %s and %s', (storedPhone, countryCallingCode, phoneNumber) => {
  const countries = [{ alpha2: 'TW', callingCode: '+886' }];
  stateStore.dispatch({ type: COUNTRY_LIST_LOADED, countries });
  expect(PhoneService.getPhoneInput(storedPhone)).toEqual({ countryCallingCode, phoneNumber });
});

describe('address of a map location', () => {
  beforeEach(() => {
    const countries = [{ alpha2: 'HK', selectableFields: ['state', 'district'] }];
    stateStore.dispatch({ type: COUNTRY_LIST_LOADED, countries });
  });

  const createAddressComponent = (type: string, longName: string) => ({ types: [type], longName });
  const getFieldValues = (results: object[]) =>
    GoogleMapsService.getPreferredAddressFromSearch({
      results,
      countryCode: 'HK',
    }).preferredAddressFields.map(({ value }) => value);

  test('fills in the building and street, and selects the matching option for the state', () => {
    // The premise has no route, so the street comes from the second result. The third value is the
    // district, for which neither result has data.
    expect(
      getFieldValues([
        { types: ['premise'], addressComponents: [createAddressComponent('premise', 'Tower 1')] },
        {
          types: ['street_address'],
          addressComponents: [
            createAddressComponent('route', 'Nathan Road'),
            createAddressComponent('street_number', '9'),
            createAddressComponent('administrative_area_level_1', 'Kowloon'),
          ],
        },
      ]),
    ).toEqual(['Tower 1', '9 Nathan Road', '', '九龍']);
  });

  test('leaves address fields empty if the map has no data for them', () => {
    const results = [
      { types: ['route'], addressComponents: [createAddressComponent('route', 'Unnamed Road')] },
    ];
    expect(getFieldValues(results)).toEqual(['', '', '', '']);
    expect(getFieldValues([])).toEqual(['', '', '', '']);
  });
});
