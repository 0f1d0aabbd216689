import { device } from '@/platform/device';
import { Announcement } from './Announcement';
import styles from './styles';
import { Text } from './Text';

/** Has screen readers say a text whenever it changes, and shows nothing. */
export function SpokenStatus({ children }: { children: string }) {
  if (device.os !== 'web') return <Announcement changesOnly>{children}</Announcement>;
  return (
    <Text role="status" style={styles().said}>
      {children}
    </Text>
  );
}
