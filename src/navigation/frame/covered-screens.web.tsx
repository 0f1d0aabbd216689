import { Component } from 'react';
import { Animated, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

/**
 * Hides covered screens instead of removing them from the page, which would reset their scroll positions.
 * This module replaces react-native-screens on the web (see `metro.config.js`).
 */
const hiddenStyle = { visibility: 'hidden', contentVisibility: 'hidden' } as StyleProp<ViewStyle>;

interface ScreenProps extends ViewProps {
  /** 0 if another screen covers this one. */
  activityState?: 0 | 1 | 2;
  enabled?: boolean;
  shouldFreeze?: boolean;
  freezeOnBlur?: boolean;
  homeIndicatorHidden?: boolean;
}

// `createAnimatedComponent` requires a class component.
class BrowserScreen extends Component<ScreenProps> {
  render() {
    const { activityState, enabled, shouldFreeze, freezeOnBlur, homeIndicatorHidden, style, ...props } =
      this.props;
    return <View {...props} style={[style, activityState === 0 && hiddenStyle]} />;
  }
}

export const Screen = Animated.createAnimatedComponent(BrowserScreen);

export const ScreenContainer = ({ enabled, hasTwoStates, ...props }: ViewProps & Record<string, unknown>) => (
  <View {...props} />
);

export const enableScreens = () => {};
export const screensEnabled = () => true;
