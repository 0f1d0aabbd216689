/*
 * Reads the parameters of the `CountryPickerHome` route, fills in `'default'` and visible calling
 * codes where they are omitted, and hands them to the controller.
 */
import { useRouteParams } from '@/core/navigator';
import { CountryPickerController } from './CountryPickerController';

export function CountryPickerContainer() {
  const {
    filterBy = 'default',
    isDisplayCountryCallingCode = true,
    onSelectCountry,
  } = useRouteParams<'CountryPickerHome'>();
  return (
    <CountryPickerController
      filterBy={filterBy}
      isDisplayCountryCallingCode={isDisplayCountryCallingCode}
      onSelectCountry={onSelectCountry}
    />
  );
}
