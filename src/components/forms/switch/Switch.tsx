/*
 * Wraps React Native's switch for the native platforms. The colours and the label follow the
 * spread, so they take precedence over anything in `props`.
 */
import { Switch as NativeSwitch } from 'react-native';
import { color } from '@/theme';
import type { SwitchProps } from './types';

export function Switch({ label, ...props }: SwitchProps) {
  return (
    <NativeSwitch
      {...props}
      // Use `accessibilityLabel`, because React Native's switch ignores `aria-label`.
      accessibilityLabel={label}
      trackColor={{ true: color('switch.on'), false: color('switch.off') }}
      ios_backgroundColor={color('switch.off')}
      thumbColor="#fff"
    />
  );
}
