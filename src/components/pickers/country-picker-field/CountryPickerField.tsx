import type { Ref } from 'react';
import { Keyboard } from 'react-native';
import { type FieldErrors, type FocusTarget, FormInput } from '@/components/forms/form-input';
import { useNavigator } from '@/core/navigator';
import type { Country } from '@/core/records';
import { useLatest } from '@/platform/use-latest';
import styles from './styles';

export interface CountryPickerFieldProps {
  /** The name of the selected country. */
  value?: string | null;
  label?: string | null;
  placeholder?: string;
  required?: boolean;
  errors?: FieldErrors;
  disabled?: boolean;
  /** The purpose for which the countries are listed, such as "registration" or "deliveryAddresses". */
  filterBy?: string;
  showCallingCode?: boolean;
  onChange?: (country: Country) => void;
  maxLength?: number;
  inputRef?: Ref<FocusTarget>;
}

/** A field that shows the selected country and opens the list of countries. */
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
  const onChangeRef = useLatest(onChange);

  const openCountryPicker = () => {
    Keyboard.dismiss();
    navigator.navigate('CountryPicker', {
      filterBy,
      isDisplayCountryCallingCode: showCallingCode,
      onSelectCountry: (country) => onChangeRef.current?.(country),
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
      onInputBoxPress={openCountryPicker}
      textInputIconDisabledStyleOverride={styles().disabledIcon}
    />
  );
}
