/*
 * Builds the web switch from a pressable track and a thumb that slides between two positions. It
 * is controlled: a press passes the opposite of `value` to the parent, and the thumb moves when
 * the new value comes back.
 */
import { StyleSheet } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { MovingView } from '@/components/layout/moving-view';
import { color } from '@/theme';
import type { SwitchProps } from './types';

/** Replaces react-native-web's switch, which is too small to tap and doesn't match the native colours. */
export function Switch({ value, onValueChange, label, disabled }: SwitchProps) {
  const trackColor = color(value ? 'switch.on' : 'switch.off');
  return (
    <PressableView
      role="switch"
      aria-checked={value}
      aria-label={label}
      disabled={disabled}
      onPress={() => onValueChange(!value)}
      style={[styles.track, { backgroundColor: trackColor }, disabled && styles.disabled]}
    >
      <MovingView pose={{ x: value ? 20 : 0 }} duration={150} style={styles.thumb} />
    </PressableView>
  );
}

/**
 * The sizes determine how far the thumb moves: 51 minus 2 × 2 padding minus 27 for the thumb
 * leaves 20, the `x` of the switched-on pose. Change them together.
 */
const styles = StyleSheet.create({
  track: { width: 51, height: 31, padding: 2, borderRadius: 16 },
  disabled: { opacity: 0.5 },
  thumb: {
    width: 27,
    height: 27,
    borderRadius: 14,
    backgroundColor: '#fff',
    boxShadow: '0 1px 3px #0000004d',
  },
});
