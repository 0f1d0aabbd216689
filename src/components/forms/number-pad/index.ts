import type { TextInputProps } from 'react-native';
import { t } from '@/core/locale';

/**
 * Returns the props that label the button above iOS number pads, which have no return key. Pass these props
 * to every field with a number pad. Otherwise, the button's label is in English, or missing if iOS reuses
 * another field's native view.
 */
export function getAccessoryButtonProps(returnKeyType?: TextInputProps['returnKeyType']) {
  const key = returnKeyType === 'next' || returnKeyType === 'go' ? returnKeyType : 'done';
  return { inputAccessoryViewButtonLabel: t(`ui.form.${key}`) };
}
