import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { orderDetailStyles } from './order-detail-styles';

interface SectionTitleProps {
  title?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function SectionTitle({ title, containerStyle, textStyle }: SectionTitleProps) {
  const sheet = orderDetailStyles();
  if (!title) return null;
  return (
    <View style={[sheet.sectionTitle, containerStyle]}>
      <Text role="heading" aria-level={2} style={[sheet.sectionTitleText, textStyle]}>
        {title}
      </Text>
    </View>
  );
}
