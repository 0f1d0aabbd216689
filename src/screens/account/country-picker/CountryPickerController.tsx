/*
 * Loads the countries for `filterBy` and picks the view state that matches the request. The search
 * keywords live here as state, so typing refilters the list that is already loaded. Selecting a
 * country closes the screen.
 */
import { useState } from 'react';
import { fetchCountriesAll } from '@/api/endpoints/addresses';
import { useRequest } from '@/components/hooks/request';
import { useNavigator } from '@/core/navigator';
import type { Country } from '@/core/records';
import { CountryPickerView } from './CountryPickerView';
import { filterCountries } from './filter-countries';

interface CountryPickerControllerProps {
  filterBy: string;
  isDisplayCountryCallingCode: boolean;
  onSelectCountry?: (country: Country) => void;
}

export function CountryPickerController({
  filterBy,
  isDisplayCountryCallingCode,
  onSelectCountry,
}: CountryPickerControllerProps) {
  const navigator = useNavigator();
  const [keywords, setKeywords] = useState('');
  const countriesRequest = useRequest((scope) => fetchCountriesAll({ schemaType: filterBy }, scope), {
    query: filterBy,
  });

  if (countriesRequest.status === 'loading') return <CountryPickerView status="loading" />;
  if (countriesRequest.status === 'failed')
    return (
      <CountryPickerView
        status="failed"
        failure={countriesRequest.failure}
        onRetry={countriesRequest.reload}
      />
    );
  // Tests the unfiltered list. A search without matches, such as 0 of 3 countries, stays `ready`,
  // so the customer can still edit the keywords.
  if (countriesRequest.data.countries.length === 0) return <CountryPickerView status="empty" />;
  return (
    <CountryPickerView
      status="ready"
      filteredCountries={filterCountries(countriesRequest.data.countries, keywords)}
      isDisplayCountryCallingCode={isDisplayCountryCallingCode}
      keywords={keywords}
      onApplyCountryFilter={setKeywords}
      onCountrySelect={(country) => {
        // Runs before the navigation. If the route passed no callback, the screen just goes back.
        onSelectCountry?.(country);
        navigator.back();
      }}
    />
  );
}
