import type { StyleProp, TextStyle } from 'react-native';
import type { ButtonProps } from '@/components/buttons/button';
import { TextButton } from '@/components/buttons/text-button';
import styles from './styles';

interface LinkButtonProps extends Pick<ButtonProps, 'title' | 'onPress' | 'disabled'> {
  textStyle?: StyleProp<TextStyle>;
}

/** A centred, underlined text button for a secondary action below the main button. */
export function LinkButton({ title, onPress, disabled = false, textStyle }: LinkButtonProps) {
  return (
    <TextButton
      title={title}
      onPress={onPress}
      disabled={disabled}
      aria-disabled={disabled}
      style={styles().button}
      textStyle={[styles().text, textStyle, disabled && styles().disabled]}
    />
  );
}
