/*
 * Shows centred text that takes up 70% of the screen width, in a colour that contrasts with the
 * theme's background. Without a `message`, the empty text element still renders.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { color, getContrastColor, ScreenWidth } from '@/theme';

export function MessageView({ message, style }: { message?: string; style?: StyleProp<ViewStyle> }) {
  const textColor = getContrastColor(color('background'));
  return (
    <View style={style}>
      <Text style={{ fontSize: 18, textAlign: 'center', color: textColor, width: ScreenWidth() * 0.7 }}>
        {message}
      </Text>
    </View>
  );
}
