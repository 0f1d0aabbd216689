import { Switch as NativeSwitch } from 'react-native';
import { color } from '@/theme';
import type { SwitchProps } from './types';

export function Switch({ label, trackColor, ...props }: SwitchProps) {
  const { on = color('switch.on'), off = color('switch.off') } = trackColor ?? {};
  return (
    <NativeSwitch
      {...props}
      // Use `accessibilityLabel`, because React Native's switch ignores `aria-label`.
      accessibilityLabel={label}
      trackColor={{ true: on, false: off }}
      ios_backgroundColor={off}
      thumbColor="#fff"
    />
  );
}
