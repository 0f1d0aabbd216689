import { Animated } from 'react-native';
import { ScreenHeight, ScreenWidth, ThemeStyles } from '@/theme';

export interface OverlayProps {
  opacity?: Animated.WithAnimatedValue<number>;
}

/** Covers the whole screen with a translucent background. */
export function Overlay({ opacity = 0.7 }: OverlayProps) {
  const { backgroundColor } = ThemeStyles.main;
  const fullScreenStyle = { position: 'absolute', width: ScreenWidth(), height: ScreenHeight() } as const;
  return <Animated.View style={[fullScreenStyle, { backgroundColor, opacity }]} />;
}
