import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import styles from './styles';

export interface HrLineProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
  lineStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function HrLine({ text, style, lineStyle, textStyle }: HrLineProps) {
  const line = <View style={[styles().line, lineStyle]} />;
  return (
    <View style={[styles().row, style]}>
      {line}
      {Boolean(text) && (
        <>
          <Text numberOfLines={1} style={[styles().text, textStyle]}>
            {text}
          </Text>
          {line}
        </>
      )}
    </View>
  );
}
