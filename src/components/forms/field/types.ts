import type { Ref } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { FieldErrors, FormOption } from '@/components/forms/form-input';
import type { HTMLViewProps } from '@/components/media/html-view';
import type { Json } from '@/core/records';

export interface DateOptions {
  /** Parts of the date in their order; without any the device's own picker is used. */
  inputFormat?: readonly string[] | null;
  minimumDate?: Date;
  maximumDate?: Date;
  defaultDate?: Date;
}

/** A button of the type "sendTokenButton". */
export interface SendButton {
  /** Seconds until it can be pressed again. */
  from: number;
  textSend?: string;
  textResend?: string;
  isLink?: boolean;
  onPress: () => void;
}

/** Describes one field of a form. Unknown members are ignored. */
export interface FieldRecord {
  type?: FieldType | (string & {});
  name?: string;
  label?: string | null;
  htmlLabel?: HTMLViewProps | null;
  value?: Json;
  /** What was saved without a reply: the server may hold one of these in place of the value. */
  unanswered?: readonly Json[];
  required?: boolean;
  disabled?: boolean;
  errors?: FieldErrors;
  placeholder?: string;
  maxLength?: number;
  options?: readonly FormOption[] | DateOptions | null;
  visibility?: 'show' | 'hide' | (string & {});
  noContainer?: boolean;
  fieldContainerStyle?: StyleProp<ViewStyle>;
  /** Alias of `fieldContainerStyle`; `fieldContainerStyle` wins. */
  formFieldStyleOverride?: StyleProp<ViewStyle>;
  numberOfLine?: number;
  /** For the text of a text area. */
  inputStyle?: StyleProp<TextStyle>;
  /** The autofill hint, when name and type do not imply one. */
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
  /** Brings the field into view and gives it the focus. */
  focus: () => void;
}

export interface FieldProps extends FieldRecord {
  ref?: Ref<FieldHandle>;
}
