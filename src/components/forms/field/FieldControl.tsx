/*
 * Chooses a control by the record's `type` and adapts the record to that control's props. Values
 * go in and come out in the form's own shape: a country is its code, a phone number is an object
 * with two parts, and a tick is a boolean. Types without a case of their own, including a missing
 * type, become a text field, whose props are completed by the autofill, keyboard and type helpers.
 */
import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';
import { Button } from '@/components/buttons/button';
import { SendSmsButton } from '@/components/buttons/send-sms-button';
import { Checkbox } from '@/components/forms/checkbox';
import { type FocusTarget, FormInput, type FormOption } from '@/components/forms/form-input';
import { PhoneInput } from '@/components/forms/phone-input';
import { TextField, type TextFieldProps } from '@/components/forms/text-field';
import { Tick } from '@/components/forms/tick';
import { CountryPickerField } from '@/components/pickers/country-picker-field';
import { device } from '@/platform/device';
import { CountryService } from '@/services/address/country-service';
import { getAutofillProps } from './autofill';
import { DateField } from './DateField';
import { SendTokenButtons } from './SendTokenButtons';
import styles from './styles';
import type { FieldRecord } from './types';

interface FieldControlProps extends FieldRecord {
  /** Ref to the element that receives the focus. */
  controlRef: Ref<ViewInstance>;
}

export function FieldControl({ controlRef, ...record }: FieldControlProps) {
  // A missing `value` becomes an empty string, so the controls below don't receive `undefined` for
  // a field that has no value yet. `null` is not replaced.
  const { type, label, value = '', required, disabled = false, errors, placeholder, maxLength } = record;
  const { onChange, onPress, onFocus, onBlur } = record;
  // The cast holds for selectors only. A date field keeps an object with its format and limits in
  // the same property, which `DateField` reads from the record itself.
  const options = (record.options ?? []) as readonly FormOption[];
  const inputRef = controlRef as Ref<FocusTarget>;

  switch (type) {
    case 'button':
      return <Button tertiary title={label ?? ''} disabled={disabled} onPress={onPress} />;
    case 'smsButton':
      return (
        <SendSmsButton
          title={label ?? ''}
          disabled={disabled}
          onPress={onPress}
          isSmsTokenSent={record.isSmsTokenSent}
          onCountDownReset={record.onCountDownReset}
        />
      );
    case 'sendTokenButton':
      return <SendTokenButtons {...record} controlRef={controlRef} />;
    case 'checkbox':
      return (
        <Checkbox
          onRef={controlRef}
          value={value}
          label={label}
          htmlLabel={record.htmlLabel}
          disabled={disabled}
          errors={errors}
          onValueChange={onChange}
        />
      );
    // The wrapper passes on just the new state, so any further arguments of the control's callback
    // don't reach the form.
    case 'tick':
      return (
        <Tick
          ref={controlRef}
          value={value}
          label={label ?? ''}
          disabled={disabled}
          style={styles().checkbox}
          onValueChange={(ticked) => onChange?.(ticked)}
        />
      );
    // The form stores the country's code, but the control shows its name: "HK" is displayed as
    // "Hong Kong", and picking the United Kingdom reports "GB".
    case 'country':
      return (
        <CountryPickerField
          inputRef={inputRef}
          value={CountryService.getCountry({ value }).name}
          label={label}
          placeholder={placeholder}
          maxLength={maxLength}
          required={required}
          disabled={disabled}
          errors={errors}
          filterBy="deliveryAddresses"
          onChange={({ alpha2 }) => onChange?.(alpha2)}
        />
      );
    case 'datepicker':
      return <DateField {...record} controlRef={controlRef} />;
    // `value` may be the empty string from the default above. Both parts are then `undefined`, so
    // the input starts empty. A change to either part reports both, so typing 9 after +852 gives
    // `{ countryCallingCode: '+852', phoneNumber: '9' }`.
    case 'phone':
      return (
        <PhoneInput
          phoneNumberInputRef={inputRef}
          phoneNumberInputProps={getKeyboardProps(record)}
          countryCallingCode={value?.countryCallingCode}
          phoneNumber={value?.phoneNumber}
          label={label}
          maxLength={maxLength}
          required={required}
          disabled={disabled}
          errors={errors}
          onFocus={onFocus}
          onBlur={onBlur}
          onChange={({ countryCallingCode, phoneNumber }) => onChange?.({ countryCallingCode, phoneNumber })}
        />
      );
    // The form gets the code from `onFulfill`. A backspace sets the value to an empty string, so
    // the form doesn't keep the earlier code while the customer is correcting it.
    case 'pincode':
      return (
        <FormInput
          inputType="pinCodeInput"
          inputRef={inputRef}
          label={label}
          isFieldRequired={required}
          isEditable={!disabled}
          errors={errors}
          pinCodeInputProps={{ value, onFulfill: onChange, onBackspace: () => onChange?.('') }}
        />
      );
    // A selector without options can't be opened, even if the record doesn't disable it, for
    // example while its list is still empty.
    case 'select':
      return (
        <FormInput
          inputType="selector"
          inputRef={inputRef}
          value={value}
          list={options}
          label={label}
          placeholder={placeholder}
          isFieldRequired={required}
          isEditable={options.length > 0 && !disabled}
          errors={errors}
          onChange={onChange}
        />
      );
    // Type-specific props are spread last, so they would win if one of the helpers returned the
    // same prop. Currently, the three helpers return different top-level props.
    default:
      return (
        <TextField
          inputRef={inputRef}
          name={record.name}
          value={value}
          label={label}
          placeholder={placeholder}
          maxLength={maxLength}
          required={required}
          disabled={disabled}
          errors={errors}
          onFocus={onFocus}
          onBlur={onBlur}
          // Remove the space that phone keyboards add after a suggested e-mail address.
          onChange={type === 'email' ? (text) => onChange?.(text.trim()) : onChange}
          {...getAutofillProps(record)}
          {...getKeyboardProps(record)}
          {...getTextFieldTypeProps(record)}
        />
      );
  }
}

/**
 * Shared by phone and text fields. With any return key other than "next", `submitBehavior` is left
 * out, so the input keeps its default behaviour on submit.
 */
function getKeyboardProps({ onSubmitEditing, onEndEditing, returnKeyType }: FieldRecord) {
  return {
    onSubmitEditing,
    onEndEditing,
    returnKeyType,
    // Keep the keyboard open when moving to the next field.
    ...(returnKeyType === 'next' && { submitBehavior: 'submit' as const }),
  };
}

type TextFieldTypeProps = Omit<TextFieldProps, 'onChange' | 'onFocus' | 'onBlur'>;

/** Returns the props that depend on the text field's type. */
function getTextFieldTypeProps({ type, numberOfLine = 1, inputStyle }: FieldRecord): TextFieldTypeProps {
  // Used for plain text and text areas. Passwords and e-mail addresses turn capitalization off
  // instead, since a changed letter case could make them wrong.
  const autoCapitalize = device.os === 'android' ? 'sentences' : 'words';
  switch (type) {
    // Both password types set `submitBehavior` whatever the return key is, so submitting doesn't
    // blur the input.
    case 'password':
    case 'newPassword':
      return {
        keyboardType: 'default',
        autoCapitalize: 'none',
        textInputProps: { autoCorrect: false, secureTextEntry: true, submitBehavior: 'submit' },
      };
    case 'email':
      return {
        keyboardType: 'email-address',
        autoCapitalize: 'none',
        textInputProps: { autoCorrect: false },
      };
    // The height grows with `numberOfLine`: 4 lines give a minimum of 100. The same styles are
    // passed for the error state, so that an error doesn't change the size of the box or its text.
    case 'textarea': {
      const textAreaStyle = styles({ numberOfLine }).textareaInput;
      return {
        autoCapitalize,
        keyboardType: 'default',
        multiline: true,
        numberOfLines: numberOfLine,
        textInputViewStyleOverride: textAreaStyle,
        textInputViewErrorStyleOverride: textAreaStyle,
        textInputStyleOverride: inputStyle,
        textInputErrorStyleOverride: inputStyle,
      };
    }
    default:
      return { autoCapitalize, keyboardType: 'default' };
  }
}
