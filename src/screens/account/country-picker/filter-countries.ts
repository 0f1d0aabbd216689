import type { Country } from '@/core/records';

/**
 * Returns the countries that match the keywords. Without keywords, returns the preferred countries, or all
 * countries if none are preferred.
 */
export function filterCountries(countries: Country[], keywords: string): Country[] {
  const searchText = keywords.trim().toUpperCase();
  if (searchText) {
    return countries.filter(({ name, callingCode }) =>
      `${name ?? ''}${callingCode ?? ''}`.toUpperCase().includes(searchText),
    );
  }
  const preferredCountries = countries.filter((country) => country.preferred);
  return preferredCountries.length > 0 ? preferredCountries : countries;
}
