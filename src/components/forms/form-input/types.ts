import type { ReactNode, Ref } from 'react';
import type {
  GestureResponderEvent,
  StyleProp,
  TextInputInstance,
  TextInputProps,
  TextStyle,
  ViewInstance,
  ViewStyle,
} from 'react-native';
import type { PinCodeInputProps } from '@/components/forms/pin-code-input';
import type { IconProps } from '@/components/media/icon';
import type { DatePickerProps } from '@/components/pickers/date-picker';
import type { SelectorDialogPickerProps, SelectorOption } from '@/components/pickers/selector-dialog-picker';
import type { Json } from '@/core/records';
import type { FieldErrors } from './field-errors';

/**
 * An option of a selector. `onChange` receives the `value` of the selected option, or the option itself if
 * the option is a string.
 */
export type FormOption = string | (Omit<SelectorOption, 'id'> & { value?: Json });

/** The element that receives the focus: the field's text input or button. */
export type FocusTarget = TextInputInstance | ViewInstance;

export interface FormInputHandle {
  focus: () => void;
  setTextInputValidity: (isValid: boolean) => void;
  /**
   * Marks a required field as invalid if the text is empty, and as valid otherwise. Returns nothing, despite
   * its name.
   */
  isTextInputValueValid: (text?: string) => void;
}

interface StyleOverrides {
  labelStyleOverride?: StyleProp<TextStyle>;
  inputBoxStyle?: StyleProp<ViewStyle>;
  focusedStyle?: StyleProp<ViewStyle>;
  textInputViewStyleOverride?: StyleProp<ViewStyle>;
  textInputViewErrorStyleOverride?: StyleProp<ViewStyle>;
  textInputViewDisabledStyleOverride?: StyleProp<ViewStyle>;
  textInputStyleOverride?: StyleProp<TextStyle>;
  textInputErrorStyleOverride?: StyleProp<TextStyle>;
  textInputDisabledStyleOverride?: StyleProp<TextStyle>;
  textInputIconDisabledStyleOverride?: StyleProp<TextStyle>;
  textInputHintsStyleOverride?: StyleProp<ViewStyle>;
  textInputHintsTextStyleOverride?: StyleProp<TextStyle>;
  errorMessageTextViewStyleOverride?: StyleProp<ViewStyle>;
  errorMessageTextStyleOverride?: StyleProp<TextStyle>;
}

interface OwnProps extends StyleOverrides {
  inputType?:
    | 'textInput'
    | 'pinCodeInput'
    | 'selector'
    | 'dateOfBirthPicker'
    | 'component'
    | 'componentWithInputBoxStyle'
    | 'other';
  label?: string | null;
  isFieldRequired?: boolean;
  isEditable?: boolean;
  value?: Json;
  placeholder?: string;
  errors?: FieldErrors;
  displayErrorMessage?: boolean;
  /** Only shown if `displayErrorMessage` is false, because a field shows either errors or hints. */
  hints?: string;
  /**
   * Selectors call this with the selected option's value, or with `undefined` when the selection is cleared.
   */
  onChange?: (value: Json) => void;
  onFocus?: () => void;
  onBlur?: (value: Json) => void;
  onInputBoxPress?: (event: GestureResponderEvent) => void;
  list?: readonly FormOption[] | null;
  Component?: ReactNode;
  chosenDate?: DatePickerProps['defaultDate'];
  textIcon?: IconProps['name'];
  textIconStyle?: StyleProp<TextStyle>;
  textInputProps?: TextInputProps;
  pinCodeInputProps?: Partial<PinCodeInputProps>;
  inputRef?: Ref<FocusTarget>;
  onRef?: (field: FormInputHandle | null) => void;
}

/**
 * All props that are not in `OwnProps` are passed to the text input or selector, and override its defaults.
 */
export type FormInputProps = OwnProps &
  Omit<TextInputProps, keyof OwnProps | 'editable' | 'style'> &
  Omit<Partial<SelectorDialogPickerProps>, keyof OwnProps | keyof TextInputProps | 'ref'>;
