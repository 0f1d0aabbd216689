import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { ScreenWidth } from '@/theme';

export function MessageView({ message, style }: { message?: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={style}>
      <Text style={{ fontSize: 18, textAlign: 'center', color: 'black', width: ScreenWidth() * 0.7 }}>
        {message}
      </Text>
    </View>
  );
}
