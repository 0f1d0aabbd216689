import { Switch as NativeSwitch } from 'react-native';
import { color } from '@/theme';
import type { SwitchProps } from './types';

export function Switch({ label, trackColor, ...props }: SwitchProps) {
  const { on = color('switch.on'), off = color('switch.off') } = trackColor ?? {};
  return (
    <NativeSwitch
      {...props}
      // React Native translates `aria-label` for its views and texts, not for a switch.
      accessibilityLabel={label}
      trackColor={{ true: on, false: off }}
      ios_backgroundColor={off}
      thumbColor="#fff"
    />
  );
}
