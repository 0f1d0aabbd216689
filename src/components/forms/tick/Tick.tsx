/*
 * Renders a checkbox with its label as a single pressable. The parent holds the state: a press
 * reports the opposite of the current state, and the tick changes when `value` does.
 */
import type { Ref } from 'react';
import { type StyleProp, type TextStyle, View, type ViewInstance, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import styles from './styles';

export interface TickProps {
  /** Whether the checkbox is ticked. All values except `true` count as unticked. */
  value?: unknown;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /**
   * Applied after `labelStyle` while ticked, so it wins where both set the same property.
   */
  labelActiveStyle?: StyleProp<TextStyle>;
  /**
   * Applied after the disabled style, so an `opacity` given here replaces the dimming.
   */
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onValueChange: (ticked: boolean) => void;
  ref?: Ref<ViewInstance>;
}

export function Tick(props: TickProps) {
  const { value, label, labelStyle, labelActiveStyle, style, disabled = false, onValueChange, ref } = props;
  // The strict comparison also decides what a press reports: with the string 'true', the box is
  // unticked and a press reports true.
  const isTicked = value === true;
  const sheet = styles({ ticked: isTicked });
  return (
    <PressableView
      ref={ref}
      style={[disabled && sheet.disabled, style]}
      disabled={disabled}
      activeOpacity={0.8}
      role="checkbox"
      aria-checked={isTicked}
      aria-label={label}
      onPress={() => onValueChange(!isTicked)}
    >
      <View style={sheet.row}>
        <View style={sheet.box}>
          {isTicked && <Icon name="IconTick" width={14} height={14} style={sheet.icon} />}
        </View>
        <Text style={[sheet.label, labelStyle, isTicked && labelActiveStyle]}>{label}</Text>
      </View>
    </PressableView>
  );
}
