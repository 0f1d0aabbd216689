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

/** The present time: beside a code it shows that the screen is live and no photograph. */
export function Clock({ active = false, format = 'L LTS', style, ...props }: ClockProps) {
  const now = useNow(active);
  return (
    <Text {...props} style={[styles().clock, style]}>
      {dayjs(now).format(format)}
    </Text>
  );
}
