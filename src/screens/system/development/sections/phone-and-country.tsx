import { useState } from 'react';
import { PhoneInput } from '@/components/forms/phone-input';
import { CountryPickerField } from '@/components/pickers/country-picker-field';
import { t } from '@/core/locale';
import { NavigatorContext } from '@/core/navigator';
import { fakeCountryNavigator } from '../fake-country-navigator';
import { Sample } from '../Sample';

const gapStyle = { gap: 12 };

export function PhoneAndCountrySection() {
  const [phone, setPhone] = useState({ countryCallingCode: '+852', phoneNumber: '' });
  const [country, setCountry] = useState<string | null>();
  const phoneLabel = t('screens.register.formField.phone.label');
  const countryPickerProps = {
    label: t('screens.addressEdit.formField.countryCode.label'),
    value: country,
    onChange: ({ name }: { name?: string | null }) => setCountry(name),
  };
  return (
    <NavigatorContext value={fakeCountryNavigator}>
      <Sample name="PhoneInput: default, with an error, disabled" style={gapStyle}>
        <PhoneInput {...phone} label={phoneLabel} required onChange={setPhone} />
        <PhoneInput
          {...phone}
          label={phoneLabel}
          errors={t('screens.register.formField.phone.errors.invalid')}
          onChange={setPhone}
        />
        <PhoneInput {...phone} label={phoneLabel} disabled />
      </Sample>
      <Sample name="CountryPickerField: default, with an error, disabled" style={gapStyle}>
        <CountryPickerField {...countryPickerProps} required />
        <CountryPickerField
          {...countryPickerProps}
          errors={t('screens.addressEdit.formField.countryCode.errors.required', {
            label: countryPickerProps.label,
          })}
        />
        <CountryPickerField {...countryPickerProps} disabled />
      </Sample>
    </NavigatorContext>
  );
}
