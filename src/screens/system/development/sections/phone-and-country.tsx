import { useState } from 'react';
import { PhoneInput } from '@/components/forms/phone-input';
import { CountryPickerField } from '@/components/pickers/country-picker-field';
import { t } from '@/core/locale';
import { NavigatorContext } from '@/core/navigator';
import { fakeCountryNavigator } from '../fake-country-navigator';
import { Sample } from '../Sample';

const gap = { gap: 12 };

export function PhoneAndCountry() {
  const [phone, setPhone] = useState({ countryCallingCode: '+852', phoneNumber: '' });
  const [country, setCountry] = useState<string | null>();
  const label = t('screens.register.formField.phone.label');
  const countryProps = {
    label: t('screens.addressEdit.formField.countryCode.label'),
    value: country,
    onChange: ({ name }: { name?: string | null }) => setCountry(name),
  };
  return (
    <NavigatorContext value={fakeCountryNavigator}>
      <Sample name="PhoneInput: default, with an error, disabled" style={gap}>
        <PhoneInput {...phone} label={label} required onChange={setPhone} />
        <PhoneInput
          {...phone}
          label={label}
          errors={t('screens.register.formField.phone.errors.invalid')}
          onChange={setPhone}
        />
        <PhoneInput {...phone} label={label} disabled />
      </Sample>
      <Sample name="CountryPickerField: default, with an error, disabled" style={gap}>
        <CountryPickerField {...countryProps} required />
        <CountryPickerField
          {...countryProps}
          errors={t('screens.addressEdit.formField.countryCode.errors.required', {
            label: countryProps.label,
          })}
        />
        <CountryPickerField {...countryProps} disabled />
      </Sample>
    </NavigatorContext>
  );
}
