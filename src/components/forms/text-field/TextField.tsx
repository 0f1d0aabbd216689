/*
 * Adapts `FormInput` to the props that forms use, turning `disabled` into `isEditable` and
 * `onChange` into `onChangeText`. The remaining props are spread last, so a caller can replace
 * defaults such as `inputType` or `autoCapitalize`.
 */
import { FormInput, type FormInputProps } from '@/components/forms/form-input';
import { device } from '@/platform/device';

export interface TextFieldProps extends Omit<FormInputProps, 'onChange' | 'onChangeText' | 'isEditable'> {
  name?: string;
  required?: boolean;
  disabled?: boolean;
  onChange?: (text: string) => void;
}

/** Renders the standard text field for forms. */
export function TextField({ name, required, disabled, onChange, ...inputProps }: TextFieldProps) {
  return (
    <FormInput
      inputType="textInput"
      isFieldRequired={required}
      isEditable={!disabled}
      autoCapitalize={device.os === 'android' ? 'sentences' : 'words'}
      onChangeText={onChange}
      {...inputProps}
    />
  );
}
