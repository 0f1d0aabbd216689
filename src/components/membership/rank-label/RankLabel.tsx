import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { getStyleProperty } from '@/theme';
import styles from './styles';

export interface RankLabelProps {
  title?: string;
  /** Only `color` and `backgroundColor` are used. */
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

export function RankLabel({ title, style, containerStyle }: RankLabelProps) {
  const backgroundColor = getStyleProperty(style, 'backgroundColor') ?? '#000';
  const color = getStyleProperty(style, 'color') ?? '#fff';
  return (
    <View style={[styles().container, containerStyle]}>
      <View style={[styles().label, { backgroundColor }]}>
        <Text limitsFontScale numberOfLines={1} ellipsizeMode="tail" style={[styles().title, { color }]}>
          {title}
        </Text>
      </View>
    </View>
  );
}
