import { type Ref, useRef } from 'react';
import { Keyboard } from 'react-native';
import { type FieldErrors, type FocusTarget, FormInput } from '@/components/forms/form-input';
import { useNavigator } from '@/core/navigator';
import type { Country } from '@/core/records';
import styles from './styles';

export interface CountryPickerFieldProps {
  /** The country's name. */
  value?: string | null;
  label?: string | null;
  placeholder?: string;
  required?: boolean;
  errors?: FieldErrors;
  disabled?: boolean;
  /** Which countries are offered. */
  filterBy?: string;
  showCallingCode?: boolean;
  onChange?: (country: Country) => void;
  maxLength?: number;
  inputRef?: Ref<FocusTarget>;
}

/** Shows a country and opens the list of all. */
export function CountryPickerField({
  value,
  label,
  placeholder,
  required = false,
  errors,
  disabled = false,
  filterBy,
  showCallingCode = false,
  onChange,
  inputRef,
}: CountryPickerFieldProps) {
  const navigator = useNavigator();
  const report = useRef(onChange);
  report.current = onChange;

  const chooseCountry = () => {
    Keyboard.dismiss();
    navigator.navigate('CountryPicker', {
      filterBy,
      isDisplayCountryCallingCode: showCallingCode,
      onSelectCountry: (country) => report.current?.(country),
    });
  };

  return (
    <FormInput
      inputType="other"
      label={label}
      labelStyleOverride={styles().label}
      value={value}
      placeholder={placeholder}
      isEditable={!disabled}
      isFieldRequired={required}
      errors={errors}
      textIcon="IconDropdown"
      inputRef={inputRef}
      onInputBoxPress={chooseCountry}
      textInputIconDisabledStyleOverride={styles().disabledIcon}
    />
  );
}
