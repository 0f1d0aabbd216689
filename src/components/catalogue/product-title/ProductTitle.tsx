import { type StyleProp, type TextProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import styles from './styles';

export interface ProductTitleProps {
  /** The product's title. Vertical bars split the title into parts, which are shown on separate lines. */
  title?: string | null;
  style?: StyleProp<ViewStyle>;
  /** The maximum number of lines for each part of the title. */
  numberOfLines?: number;
  /** One style for each part of the title. Parts without their own style use the first style. */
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
      {title.split('|').map((part, index) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a title have no ID
          key={index}
          numberOfLines={numberOfLines}
          ellipsizeMode={ellipsizeMode}
          style={titleStyle[index] ?? titleStyle[0]}
        >
          {part.trim()}
        </Text>
      ))}
    </View>
  );
}
