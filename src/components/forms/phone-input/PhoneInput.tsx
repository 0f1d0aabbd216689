/*
 * Renders a calling code box beside a phone number field, and reports both as one value. The field
 * shows the text as it was typed, while `onChange` gets the number without the calling code,
 * spaces and invisible characters. Pressing the code box opens the country picker, whose callback
 * reports the selected code together with the number typed so far. The calling code isn't stored
 * here, so the parent has to pass the reported code back before the box shows it.
 */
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
import { useLatest } from '@/platform/use-latest';
import styles from './styles';

export interface PhoneValue {
  /**
   * Contains no spaces or invisible characters, but is otherwise as typed. With the code "+852",
   * the text "+44 20" is reported as "+4420", because only the current calling code is removed.
   */
  phoneNumber: string;
  /** The calling code with its plus sign, such as "+852". */
  countryCallingCode: string;
}

export interface PhoneInputProps {
  label?: string | null;
  required?: boolean;
  disabled?: boolean;
  errors?: FieldErrors;
  hints?: string;
  /**
   * Limits the text in the field, including spaces and a typed calling code, not the reported
   * number.
   */
  maxLength?: number;
  countryCallingCode?: string | null;
  phoneNumber?: string | null;
  phoneNumberInputRef?: Ref<FocusTarget>;
  /**
   * Applied last, so these props override the label, error hint and autofill settings chosen here.
   */
  phoneNumberInputProps?: TextInputProps;
  phoneContainerOverrider?: StyleProp<ViewStyle>;
  onChange?: (phone: PhoneValue) => void;
  /**
   * Gets the text exactly as typed, just before `onChange` gets the shortened number.
   */
  onPhoneChange?: (text: string) => void;
  onCountryCodePress?: (event: GestureResponderEvent) => void;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** Spaces, and the invisible text direction marks that iOS adds to numbers copied from contacts. */
const INVISIBLE_CHARACTERS = /[\s\u061c\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;

/** Removes the calling code, spaces and invisible characters from a typed, pasted or autofilled number. */
function removeCallingCode(text: string, callingCode: string) {
  // Clean the text before matching the code, because a direction mark before the plus sign would
  // make `startsWith` fail. For example, "+852 9123 4567" becomes "+85291234567", and then
  // "91234567".
  const phoneNumber = text.replace(INVISIBLE_CHARACTERS, '');
  return callingCode && phoneNumber.startsWith(callingCode)
    ? phoneNumber.slice(callingCode.length)
    : phoneNumber;
}

/** Renders a phone number input with a button for selecting the calling code. */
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
  const [text, setText] = useDraft(phoneNumber ?? '');
  // The picker calls back after the press handler has finished, when the parent may have passed
  // another `onChange`. The callback therefore reads it from a ref.
  const onChangeRef = useLatest(onChange);
  const errorMessage = getErrorText(errors);
  const messageId = useId();
  const numberInputRef = useRef<FocusTarget>(null);
  // Gives the parent the field's own handle, which the label press also uses. Because of the empty
  // dependency list, ordinary renders don't copy it again.
  useImperativeHandle(phoneNumberInputRef, () => numberInputRef.current as FocusTarget, []);

  const handleNumberChange = (typedText: string) => {
    const numberWithoutCode = removeCallingCode(typedText, callingCode);
    // Store the text along with the number that the parent will pass back. This way "91 23" stays
    // in the field when the parent returns "9123".
    setText(typedText, numberWithoutCode);
    onPhoneChange?.(typedText);
    onChange?.({ phoneNumber: numberWithoutCode, countryCallingCode: callingCode });
  };
  const openCountryPicker = (event: GestureResponderEvent) => {
    onCountryCodePress?.(event);
    Keyboard.dismiss();
    navigator.navigate('CountryPicker', {
      filterBy: 'registration',
      // `text` and `callingCode` are those of the render in which the box was pressed. The old
      // code has to be removed here too. Otherwise, selecting "+44" after typing "+852 9123" would
      // report "+8529123" as the number.
      onSelectCountry: (country) =>
        onChangeRef.current?.({
          phoneNumber: removeCallingCode(text, callingCode),
          countryCallingCode: country.callingCode ?? '',
        }),
    });
  };

  return (
    <FieldFrame
      label={label}
      required={required}
      labelStyle={styles().label}
      onLabelPress={disabled ? undefined : () => numberInputRef.current?.focus()}
      message={{ id: messageId, kind: errorMessage ? 'error' : 'hint', text: errorMessage || (hints ?? '') }}
      style={phoneContainerOverrider}
    >
      <View style={styles().row}>
        <FormInput
          inputType="other"
          value={callingCode}
          isEditable={!disabled}
          aria-label={`${t('ui.accessibility.countryCode')}, ${callingCode}`}
          onInputBoxPress={openCountryPicker}
          inputBoxStyle={styles().callingCode}
          textInputStyleOverride={styles().callingCodeText}
          textInputViewDisabledStyleOverride={styles().disabledBox}
          textInputDisabledStyleOverride={styles().callingCodeText}
        />
        <FormInput
          inputType="textInput"
          value={text}
          onChangeText={handleNumberChange}
          isEditable={!disabled}
          isFieldRequired={required}
          errors={errors}
          displayErrorMessage={false}
          inputRef={numberInputRef}
          maxLength={maxLength}
          keyboardType="phone-pad"
          inputBoxStyle={styles().number}
          textInputViewDisabledStyleOverride={styles().disabledBox}
          textInputDisabledStyleOverride={styles().text}
          onFocus={onFocus}
          onBlur={onBlur}
          textInputProps={{
            'aria-label': label || t('screens.loginRegister.placeholder.mobileNumber'),
            ...(errorMessage && {
              accessibilityHint: errorMessage,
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
