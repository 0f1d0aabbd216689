import { type Navigator, navigator } from '@/core/navigator';
import type { Country } from '@/core/records';

/** Stands in for the list of countries, which this page cannot open. */
export const countries: Navigator = {
  ...navigator,
  navigate(_, params) {
    const { onSelectCountry } = (params ?? {}) as { onSelectCountry?: (country: Country) => void };
    onSelectCountry?.({ alpha2: 'GB', name: 'United Kingdom', callingCode: '+44' });
    return true;
  },
};
