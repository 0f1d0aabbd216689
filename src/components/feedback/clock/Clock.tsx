import type { TextProps } from 'react-native';
import { Text } from '@/components/layout/text';
import { toShopTime } from '@/core/shop-clock';
import styles from './styles';
import { useNow } from './use-now';

export interface ClockProps extends TextProps {
  /** Whether the clock is running. */
  active?: boolean;
  format?: string;
}

/**
 * Shows the shop's current time. Next to a QR code, a running clock proves that the code is not a screenshot.
 */
export function Clock({ active = false, format = 'L LTS', style, ...props }: ClockProps) {
  const now = useNow(active);
  return (
    <Text {...props} style={[styles().clock, style]}>
      {toShopTime(now).format(format)}
    </Text>
  );
}
