import type { Country } from '@/core/records';

/** Without keywords the preferred countries, or all when none is preferred. */
export function filterCountries(countries: Country[], keywords: string): Country[] {
  const wanted = keywords.trim().toUpperCase();
  if (wanted) {
    return countries.filter(({ name, callingCode }) =>
      `${name ?? ''}${callingCode ?? ''}`.toUpperCase().includes(wanted),
    );
  }
  const preferred = countries.filter((country) => country.preferred);
  return preferred.length > 0 ? preferred : countries;
}
