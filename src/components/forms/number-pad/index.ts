import type { TextInputProps } from 'react-native';
import { t } from '@/core/locale';

/**
 * The text of the key that iOS adds above its number pads, which have no return key. Every field with such a pad needs
 * it: iOS would use English, and a code field that takes over the native view of a phone field would get an empty key.
 */
export function getNumberPadKeyProps(returnKeyType?: TextInputProps['returnKeyType']) {
  const key = returnKeyType === 'next' || returnKeyType === 'go' ? returnKeyType : 'done';
  return { inputAccessoryViewButtonLabel: t(`ui.form.${key}`) };
}
