import type { ReactNode, Ref } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Icon, type IconProps } from '@/components/media/icon';
import { device } from '@/platform/device';
import styles, { type InputState } from './styles';

interface InputBoxProps {
  state: InputState;
  isFocused?: boolean;
  style?: StyleProp<ViewStyle>;
  iconName?: IconProps['name'];
  iconStyle?: StyleProp<TextStyle>;
  onPress?: (event: GestureResponderEvent) => void;
  /**
   * The label for screen readers, which then treat the whole box as one button. Without a label, they focus
   * the control inside the box.
   */
  label?: string;
  /** Additional accessibility props for the box. Only used if `label` is set. */
  accessibilityProps?: object;
  ref?: Ref<ViewInstance>;
  children: ReactNode;
}

/** Renders the border around a control, with an optional icon on the right. */
export function InputBox(props: InputBoxProps) {
  const { state, isFocused, style, iconName, iconStyle, onPress, label, accessibilityProps, ref, children } =
    props;
  const boxStyle = [styles(state).box, isFocused && device.os === 'web' && styles(state).focused, style];
  const content = (
    <>
      {children}
      {iconName ? (
        <View pointerEvents="none" style={styles().icon}>
          <Icon name={iconName} style={iconStyle} />
        </View>
      ) : null}
    </>
  );
  if (!onPress) return <View style={boxStyle}>{content}</View>;
  return (
    <PressableView
      ref={ref}
      {...(label === undefined
        ? { role: 'none', accessible: false, tabIndex: -1 }
        : { role: 'button', 'aria-label': label, ...accessibilityProps })}
      disabled={state === 'disable'}
      onPress={onPress}
      style={boxStyle}
    >
      {content}
    </PressableView>
  );
}
