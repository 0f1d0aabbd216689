import { Component } from 'react';
import { Animated, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

/**
 * Stands in for the screens library in a browser (see the bundler's configuration). The library takes covered
 * screens out of the page, and lists lose their place with it; here they only rest, as they do on phones.
 */
const covered = { visibility: 'hidden', contentVisibility: 'hidden' } as StyleProp<ViewStyle>;

interface ScreenProps extends ViewProps {
  /** 0: covered by others. */
  activityState?: 0 | 1 | 2;
  enabled?: boolean;
  shouldFreeze?: boolean;
  freezeOnBlur?: boolean;
  homeIndicatorHidden?: boolean;
}

// The animation of React Native needs a class.
class BrowserScreen extends Component<ScreenProps> {
  render() {
    const { activityState, enabled, shouldFreeze, freezeOnBlur, homeIndicatorHidden, style, ...props } =
      this.props;
    return <View {...props} style={[style, activityState === 0 && covered]} />;
  }
}

export const Screen = Animated.createAnimatedComponent(BrowserScreen);

export const ScreenContainer = ({ enabled, hasTwoStates, ...props }: ViewProps & Record<string, unknown>) => (
  <View {...props} />
);

export const enableScreens = () => {};
export const screensEnabled = () => true;
