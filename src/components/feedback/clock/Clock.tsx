import type { TextProps } from 'react-native';
import { Text } from '@/components/layout/text';
import { toShopTime } from '@/core/shop-clock';
import styles from './styles';
import { useNow } from './use-now';

export interface ClockProps extends TextProps {
  /** Ticks while true. */
  active?: boolean;
  format?: string;
}

/** The time in the shop, shown beside a QR code to prove that the screen is not a screenshot. */
export function Clock({ active = false, format = 'L LTS', style, ...props }: ClockProps) {
  const now = useNow(active);
  return (
    <Text {...props} style={[styles().clock, style]}>
      {toShopTime(now).format(format)}
    </Text>
  );
}
