import type { TextProps } from 'react-native';
import { Text } from '@/components/layout/text';
import { dayjs } from '@/core/dates';
import styles from './styles';
import { useNow } from './use-now';

export interface ClockProps extends TextProps {
  /** Ticks while true. */
  active?: boolean;
  format?: string;
}

/** The current time, shown beside a QR code to prove that the screen is not a screenshot. */
export function Clock({ active = false, format = 'L LTS', style, ...props }: ClockProps) {
  const now = useNow(active);
  return (
    <Text {...props} style={[styles().clock, style]}>
      {dayjs(now).format(format)}
    </Text>
  );
}
