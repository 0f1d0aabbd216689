import type { TextInputProps } from 'react-native';
import { t } from '@/core/locale';

/**
 * Returns the label of the button that iOS shows above number pads, which have no return key. Set it on every
 * field with a number pad. Otherwise, the label is in English, or empty if iOS reuses the native view of
 * another field.
 */
export function getNumberPadKeyProps(returnKeyType?: TextInputProps['returnKeyType']) {
  const key = returnKeyType === 'next' || returnKeyType === 'go' ? returnKeyType : 'done';
  return { inputAccessoryViewButtonLabel: t(`ui.form.${key}`) };
}
