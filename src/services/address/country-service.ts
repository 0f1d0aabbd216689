import type { Country } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { device } from '@/platform/device';

/**
 * Never matches, because the server's country codes are in upper case. The app therefore falls back to the
 * first country in the list.
 */
const FALLBACK_COUNTRY_CODE = 'us';

/**
 * Returns the country codes that the settings allow for a purpose such as "delivery_address", or undefined if
 * there is no such setting.
 */
const getAllowedCountryCodes = (purpose: string): string[] | undefined =>
  SystemSettingService.get(`api.v2.addresses.countries.${purpose}.mobile.query`)?.iso3166Eq;

const getConfiguredCallingCode = () => {
  const code = String(SystemSettingService.get('phone.country_calling_code.default', ''));
  return !code || code.includes('+') ? code : `+${code}`;
};

const getCountries = (): Country[] => stateStore.getState().country.countries;

/** Returns the first country whose property `key` has this value, or an empty object if there is none. */
const getCountry = ({ key = 'alpha2', value = '' }: { key?: string; value?: unknown } = {}): Country =>
  getCountries().find((country) => country[key] === value) ?? {};

/** Returns the default country if it is allowed. Otherwise returns the first allowed country. */
function getDefaultCountry(codes: readonly string[] = []): Country {
  const allowedCodes = codes.length ? codes : (getAllowedCountryCodes('general') ?? []);
  const countries = getCountries();
  const defaultCountry = countries.find((country) => country.default) ?? countries[0] ?? {};
  if (!allowedCodes.length || allowedCodes.includes(defaultCountry.alpha2 ?? '')) return defaultCountry;
  return getCountry({ value: allowedCodes[0] });
}

const getDeliveryAddressCountryCodes = () => getAllowedCountryCodes('delivery_address');

export const CountryService = {
  getCountries,
  getCountry,
  getDefaultCountry,
  getDeliveryAddressCountryCodes,
  getDefaultDeliveryCountry: () => getDefaultCountry(getDeliveryAddressCountryCodes()),

  getDefaultCountryCallingCode: () => getDefaultCountry().callingCode || getConfiguredCallingCode() || '+852',

  /**
   * Marks the default country. Prefers the SIM card's country, then the one with the configured calling code,
   * then the first one in the list.
   */
  async processCountries(countries: Country[]): Promise<Country[]> {
    const carrierCountryCode = await device.carrierCountry().catch(() => null);
    const callingCode = getConfiguredCallingCode();
    const defaultCountry =
      (carrierCountryCode && countries.find(({ alpha2 }) => alpha2 === carrierCountryCode.toUpperCase())) ||
      (callingCode && countries.find((country) => country.callingCode === callingCode)) ||
      countries.find(({ alpha2 }) => alpha2 === FALLBACK_COUNTRY_CODE) ||
      countries[0];
    return countries.map((country) => ({ ...country, default: country.alpha2 === defaultCountry?.alpha2 }));
  },
};
