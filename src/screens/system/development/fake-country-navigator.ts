import { type Navigator, navigator } from '@/core/navigator';
import type { Country } from '@/core/records';

/** A fake navigator that selects the United Kingdom instead of opening the country picker. */
export const fakeCountryNavigator: Navigator = {
  ...navigator,
  navigate(_, params) {
    const { onSelectCountry } = (params ?? {}) as { onSelectCountry?: (country: Country) => void };
    onSelectCountry?.({ alpha2: 'GB', name: 'United Kingdom', callingCode: '+44' });
    return true;
  },
};
