import { type StyleProp, type TextProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import styles from './styles';

export interface ProductTitleProps {
  /** Vertical bars split it into lines. */
  title?: string | null;
  style?: StyleProp<ViewStyle>;
  /** The limit of each of the lines. */
  numberOfLines?: number;
  /** One style for each line; the first one also serves the lines that have none. */
  titleStyle?: readonly StyleProp<TextStyle>[];
  ellipsizeMode?: TextProps['ellipsizeMode'];
}

export function ProductTitle({
  title,
  style,
  numberOfLines = 5,
  titleStyle = [styles().title],
  ellipsizeMode = 'tail',
}: ProductTitleProps) {
  if (!title) return null;
  return (
    <View style={style}>
      {title.split('|').map((line, index) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: a line has no identity but its index
          key={index}
          numberOfLines={numberOfLines}
          ellipsizeMode={ellipsizeMode}
          style={titleStyle[index] ?? titleStyle[0]}
        >
          {line.trim()}
        </Text>
      ))}
    </View>
  );
}
