/*
 * Draws a count as a small pill, and nothing at all if the count is 0, null or missing.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import styles from './styles';

export interface BadgeViewProps {
  count?: number | null;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function BadgeView({ count, style, textStyle }: BadgeViewProps) {
  if (!count) return null;
  // 99 is still shown in full; 100 is the first count to become `99+`.
  return (
    <View style={[styles().pill, style]}>
      <Text limitsFontScale style={[styles().text, textStyle]}>
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );
}
