import type { Country } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { deviceFake } from '@/platform/device/fake';
import { fetchCountriesAction } from '@/services/actions';
import { CountryService } from './country-service';
import { GoogleMapsService } from './google-maps-service';
import { PhoneService } from './phone-service';

const COUNTRIES: Country[] = [
  { alpha2: 'MO', callingCode: '+853' },
  { alpha2: 'HK', callingCode: '+852', selectableFields: ['state', 'district'] },
  { alpha2: 'TW', callingCode: '+886' },
];

const settings = (values: Record<string, unknown>) =>
  SystemSettingService.register({
    systemSettings: Object.entries({ other: 1, ...values }).map(([name, value]) => ({ name, value })),
  });

const load = async () => {
  await stateStore.dispatch(fetchCountriesAction({ countries: COUNTRIES }));
  return stateStore.getState().country.defaultCountry?.alpha2;
};

test('forms begin with the country of the SIM card, else of the setting, else the first', async () => {
  settings({});
  deviceFake.carrierCountry = null;
  expect(CountryService.getDefaultCountryCallingCode()).toBe('+852');
  expect(await load()).toBe('MO');
  settings({ 'phone.country_calling_code.default': 852 });
  expect(await load()).toBe('HK');
  deviceFake.carrierCountry = 'tw';
  expect(await load()).toBe('TW');

  expect(CountryService.getDefaultCountry(['HK', 'TW']).alpha2).toBe('TW');
  expect(CountryService.getDefaultCountry(['MO']).alpha2).toBe('MO');
  expect(CountryService.getDefaultCountry(['JP'])).toEqual({});
  settings({ 'api.v2.addresses.countries.delivery_address.mobile.query': { iso3166Eq: ['HK', 'MO'] } });
  expect(CountryService.getDefaultDeliveryCountry().alpha2).toBe('HK');
});

test.each([
  [{ phone: '+852 12345678', phoneData: { countryCallingCode: '852' } }, '+852', '12345678'],
  [{ phone: '+85312345678', countryCallingCode: '+853' }, '+853', '12345678'],
  [{ phone: null, countryCallingCode: '+' }, '+886', ''],
])('a phone field shows %j as %s and %s', (stored, countryCallingCode, phoneNumber) => {
  expect(PhoneService.getPhoneInput(stored)).toEqual({ countryCallingCode, phoneNumber });
});

describe('a found place becomes an address', () => {
  const part = (type: string, longName: string) => ({ types: [type], longName });
  const fields = (results: object[]) =>
    GoogleMapsService.getPreferredAddressFromSearch({
      results,
      countryCode: 'HK',
    }).preferredAddressFields.map(({ value }) => value);

  test('with the building, its street, and the area as the form offers it', () => {
    expect(
      fields([
        { types: ['premise'], addressComponents: [part('premise', 'Tower 1')] },
        {
          types: ['street_address'],
          addressComponents: [
            part('route', 'Nathan Road'),
            part('street_number', '9'),
            part('administrative_area_level_1', 'Kowloon'),
          ],
        },
      ]),
    ).toEqual(['Tower 1', '9 Nathan Road', '', '九龍']);
  });

  test('and without what the map does not know', () => {
    const results = [{ types: ['route'], addressComponents: [part('route', 'Unnamed Road')] }];
    expect(fields(results)).toEqual(['', '', '', '']);
    expect(fields([])).toEqual(['', '', '', '']);
  });
});
