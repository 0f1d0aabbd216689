import { Text } from '@/components/layout/text';
import styles from './styles';

export interface TopTabBarLabelProps {
  text?: string;
  focused?: boolean;
}

export function TopTabBarLabel({ text, focused = false }: TopTabBarLabelProps) {
  if (!text) return null;
  return (
    <Text limitsFontScale numberOfLines={1} style={styles({ focused }).label}>
      {text}
    </Text>
  );
}
