import { useState } from 'react';
import { fetchCountries } from '@/api/endpoints/addresses';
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
  const request = useRequest((scope) => fetchCountries({ schemaType: filterBy }, scope), { query: filterBy });

  if (request.status === 'loading') return <CountryPickerView status="loading" />;
  if (request.status === 'failed')
    return <CountryPickerView status="failed" failure={request.failure} onRetry={request.reload} />;
  if (request.data.countries.length === 0) return <CountryPickerView status="empty" />;
  return (
    <CountryPickerView
      status="ready"
      filteredCountries={filterCountries(request.data.countries, keywords)}
      isDisplayCountryCallingCode={isDisplayCountryCallingCode}
      keywords={keywords}
      onApplyCountryFilter={setKeywords}
      onCountrySelect={(country) => {
        onSelectCountry?.(country);
        navigator.back();
      }}
    />
  );
}
