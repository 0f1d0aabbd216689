import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import styles from './styles';

export interface TextButtonProps extends PressableViewProps {
  title?: string;
  /** Alias for `title`, which takes precedence. If both are missing, the children are shown instead. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  textButtonStyleOverride?: StyleProp<ViewStyle>;
  textButtonActiveStyleOverride?: StyleProp<ViewStyle>;
  textStyleOverride?: StyleProp<TextStyle>;
}

export function TextButton({
  title,
  text,
  children,
  style,
  activeStyle,
  textStyle,
  textButtonStyleOverride = style,
  textButtonActiveStyleOverride = activeStyle,
  textStyleOverride = textStyle,
  ...props
}: TextButtonProps) {
  return (
    <PressableView
      role="button"
      {...props}
      style={[styles().container, textButtonStyleOverride]}
      activeStyle={[styles().pressed, textButtonActiveStyleOverride]}
    >
      <Text style={textStyleOverride}>{title ?? text ?? children}</Text>
    </PressableView>
  );
}
