import type { Country } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { device } from '@/platform/device';

/** The fallback when the device names no country. */
const BUILD_COUNTRY = 'us';

/** The countries that a setting offers; nothing when it does not say. */
const offered = (context: string): string[] | undefined =>
  SystemSettingService.get(`api.v2.addresses.countries.${context}.mobile.query`)?.iso3166Eq;

const defaultCallingCode = () => {
  const code = String(SystemSettingService.get('phone.country_calling_code.default', ''));
  return !code || code.includes('+') ? code : `+${code}`;
};

const getCountries = (): Country[] => stateStore.getState().country.countries;

/** The first country with this value; an empty record when there is none. */
const getCountry = ({ key = 'alpha2', value = '' }: { key?: string; value?: unknown } = {}): Country =>
  getCountries().find((country) => country[key] === value) ?? {};

/** The default country if it is among the codes, else the first of them. */
function getDefaultCountry(codes: readonly string[] = []): Country {
  const allowed = codes.length ? codes : (offered('general') ?? []);
  const countries = getCountries();
  const candidate = countries.find((country) => country.default) ?? countries[0] ?? {};
  if (!allowed.length || allowed.includes(candidate.alpha2 ?? '')) return candidate;
  return getCountry({ value: allowed[0] });
}

const getDeliveryAddressCountryCodes = () => offered('delivery_address');

export const CountryService = {
  getCountries,
  getCountry,
  getDefaultCountry,
  getDeliveryAddressCountryCodes,
  getDefaultDeliveryCountry: () => getDefaultCountry(getDeliveryAddressCountryCodes()),

  getDefaultCountryCallingCode: () => getDefaultCountry().callingCode || defaultCallingCode() || '+852',

  /** Marks the default country: the SIM card's, the setting's, the build's, or the first. */
  async processCountries(countries: Country[]): Promise<Country[]> {
    const carrier = await device.carrierCountry().catch(() => null);
    const callingCode = defaultCallingCode();
    const chosen =
      (carrier && countries.find(({ alpha2 }) => alpha2 === carrier.toUpperCase())) ||
      (callingCode && countries.find((country) => country.callingCode === callingCode)) ||
      countries.find(({ alpha2 }) => alpha2 === BUILD_COUNTRY) ||
      countries[0];
    return countries.map((country) => ({ ...country, default: country.alpha2 === chosen?.alpha2 }));
  },
};
