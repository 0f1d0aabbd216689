import type { TextInputProps } from 'react-native';
import { t } from '@/core/locale';

/**
 * Returns the label for the button that iOS shows above number pads, which have no return key. Set it on
 * every field with a number pad. Otherwise, the button is labelled in English, or has no label if iOS reuses
 * another field's native view.
 */
export function getNumberPadKeyProps(returnKeyType?: TextInputProps['returnKeyType']) {
  const key = returnKeyType === 'next' || returnKeyType === 'go' ? returnKeyType : 'done';
  return { inputAccessoryViewButtonLabel: t(`ui.form.${key}`) };
}
