import type { Ref } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { FieldErrors, FormOption } from '@/components/forms/form-input';
import type { HTMLViewProps } from '@/components/media/html-view';
import type { Json } from '@/core/records';

export interface DateOptions {
  /**
   * The date parts in display order, such as "YYYY" and "MM". If there are none, the platform's date picker
   * is used.
   */
  inputFormat?: readonly string[] | null;
  minimumDate?: Date;
  maximumDate?: Date;
  defaultDate?: Date;
}

/** A button that sends a verification code, for fields with the type "sendTokenButton". */
export interface SendButton {
  /** Seconds until the button can be pressed again. */
  from: number;
  textSend?: string;
  textResend?: string;
  isLink?: boolean;
  onPress: () => void;
}

/** Describes a form field. Unknown properties are ignored. */
export interface FieldRecord {
  type?: FieldType | (string & {});
  name?: string;
  label?: string | null;
  htmlLabel?: HTMLViewProps | null;
  value?: Json;
  /** Values from updates that got no response. The server may have stored one of them instead of `value`. */
  unconfirmedValues?: readonly Json[];
  required?: boolean;
  disabled?: boolean;
  errors?: FieldErrors;
  placeholder?: string;
  maxLength?: number;
  options?: readonly FormOption[] | DateOptions | null;
  visibility?: 'show' | 'hide' | (string & {});
  noContainer?: boolean;
  fieldContainerStyle?: StyleProp<ViewStyle>;
  /** Alias of `fieldContainerStyle`, which takes precedence. */
  formFieldStyleOverride?: StyleProp<ViewStyle>;
  numberOfLine?: number;
  /** The text style of a text area. Other fields ignore it. */
  inputStyle?: StyleProp<TextStyle>;
  /** Overrides the default autofill hint for the field's name and type. */
  autoComplete?: TextInputProps['autoComplete'];
  returnKeyType?: TextInputProps['returnKeyType'];
  sendButtons?: readonly SendButton[];
  isSmsTokenSent?: boolean;
  onCountDownReset?: () => void;
  onChange?: (value: Json) => void;
  onPress?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  onSubmitEditing?: TextInputProps['onSubmitEditing'];
  onEndEditing?: TextInputProps['onEndEditing'];
}

export type FieldType =
  | 'text'
  | 'email'
  | 'password'
  | 'newPassword'
  | 'textarea'
  | 'phone'
  | 'pincode'
  | 'select'
  | 'country'
  | 'datepicker'
  | 'checkbox'
  | 'tick'
  | 'button'
  | 'sendTokenButton'
  | 'smsButton';

export interface FieldHandle {
  /** Scrolls the field into view and focuses it. */
  focus: () => void;
}

export interface FieldProps extends FieldRecord {
  ref?: Ref<FieldHandle>;
}
