import { type StyleProp, View, type ViewStyle } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export interface DotProps {
  count?: number | null;
  style?: StyleProp<ViewStyle>;
}

/** Shows a dot in the top right corner of its parent. Renders nothing if `count` is 0 or missing. */
export function Dot({ count, style }: DotProps) {
  return count ? <View style={[styles().dot, style]} /> : null;
}

const styles = createStyleFactory(() => ({
  dot: {
    position: 'absolute',
    top: 0,
    right: -3,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: color('badge.background'),
  },
}));
