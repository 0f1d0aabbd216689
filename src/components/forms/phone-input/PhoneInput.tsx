import { type Ref, useId, useImperativeHandle, useRef } from 'react';
import {
  type GestureResponderEvent,
  Keyboard,
  type StyleProp,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { useDraft } from '@/components/forms/draft';
import {
  type FieldErrors,
  FieldFrame,
  type FocusTarget,
  FormInput,
  getErrorText,
} from '@/components/forms/form-input';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { device } from '@/platform/device';
import styles from './styles';

export interface PhoneValue {
  phoneNumber: string;
  /** With its plus sign. */
  countryCallingCode: string;
}

export interface PhoneInputProps {
  label?: string | null;
  required?: boolean;
  disabled?: boolean;
  errors?: FieldErrors;
  hints?: string;
  maxLength?: number;
  countryCallingCode?: string | null;
  phoneNumber?: string | null;
  phoneNumberInputRef?: Ref<FocusTarget>;
  phoneNumberInputProps?: TextInputProps;
  phoneContainerOverrider?: StyleProp<ViewStyle>;
  onChange?: (phone: PhoneValue) => void;
  onPhoneChange?: (text: string) => void;
  onCountryCodePress?: (event: GestureResponderEvent) => void;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** Spaces, and the invisible marks of direction that the contacts of an iPhone put around a number. */
const UNSEEN = /[\s\u061c\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;

/** Pasted and autofilled numbers may contain such characters and the calling code. */
function bareNumber(text: string, callingCode: string) {
  const number = text.replace(UNSEEN, '');
  return callingCode && number.startsWith(callingCode) ? number.slice(callingCode.length) : number;
}

/** A phone number input beside a button that picks the calling code. */
export function PhoneInput({
  label,
  required = false,
  disabled = false,
  errors,
  hints,
  maxLength,
  countryCallingCode,
  phoneNumber,
  phoneNumberInputRef,
  phoneNumberInputProps,
  phoneContainerOverrider,
  onChange,
  onPhoneChange,
  onCountryCodePress,
  onFocus,
  onBlur,
}: PhoneInputProps) {
  const navigator = useNavigator();
  const callingCode = countryCallingCode ?? '';
  const [text, type] = useDraft(phoneNumber ?? '');
  const report = useRef(onChange);
  report.current = onChange;
  const error = getErrorText(errors);
  const messageId = useId();
  const numberInput = useRef<FocusTarget>(null);
  useImperativeHandle(phoneNumberInputRef, () => numberInput.current as FocusTarget, []);

  const changeNumber = (typed: string) => {
    const number = bareNumber(typed, callingCode);
    type(typed, number);
    onPhoneChange?.(typed);
    onChange?.({ phoneNumber: number, countryCallingCode: callingCode });
  };
  const chooseCountry = (event: GestureResponderEvent) => {
    onCountryCodePress?.(event);
    Keyboard.dismiss();
    navigator.navigate('CountryPicker', {
      filterBy: 'registration',
      onSelectCountry: (country) =>
        report.current?.({
          phoneNumber: bareNumber(text, callingCode),
          countryCallingCode: country.callingCode ?? '',
        }),
    });
  };

  return (
    <FieldFrame
      label={label}
      required={required}
      labelStyle={styles().label}
      onLabelPress={disabled ? undefined : () => numberInput.current?.focus()}
      message={{ id: messageId, kind: error ? 'error' : 'hint', text: error || (hints ?? '') }}
      style={phoneContainerOverrider}
    >
      <View style={styles().boxes}>
        <FormInput
          inputType="other"
          value={callingCode}
          isEditable={!disabled}
          aria-label={`${t('ui.accessibility.countryCode')}, ${callingCode}`}
          onInputBoxPress={chooseCountry}
          inputBoxStyle={styles().code}
          textInputStyleOverride={styles().codeText}
          textInputViewDisabledStyleOverride={styles().box}
          textInputDisabledStyleOverride={styles().codeText}
        />
        <FormInput
          inputType="textInput"
          value={text}
          onChangeText={changeNumber}
          isEditable={!disabled}
          isFieldRequired={required}
          errors={errors}
          displayErrorMessage={false}
          inputRef={numberInput}
          maxLength={maxLength}
          keyboardType="phone-pad"
          inputBoxStyle={styles().number}
          textInputViewDisabledStyleOverride={styles().box}
          textInputDisabledStyleOverride={styles().text}
          onFocus={onFocus}
          onBlur={onBlur}
          textInputProps={{
            'aria-label': label || t('screens.loginRegister.placeholder.mobileNumber'),
            ...(error && {
              accessibilityHint: error,
              ...(device.os === 'web' && { 'aria-describedby': messageId }),
            }),
            autoComplete: 'tel-national',
            textContentType: 'telephoneNumber',
            ...phoneNumberInputProps,
          }}
        />
      </View>
    </FieldFrame>
  );
}
