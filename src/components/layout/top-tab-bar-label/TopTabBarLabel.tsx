import { Text } from 'react-native';
import styles from './styles';

export interface TopTabBarLabelProps {
  text?: string;
  focused?: boolean;
}

export function TopTabBarLabel({ text, focused = false }: TopTabBarLabelProps) {
  if (!text) return null;
  return (
    <Text numberOfLines={1} style={styles({ focused }).label}>
      {text}
    </Text>
  );
}
