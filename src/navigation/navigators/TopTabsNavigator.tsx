import {
  createMaterialTopTabNavigator,
  MaterialTopTabBar,
  type MaterialTopTabBarProps,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import type { ComponentProps } from 'react';
import { Animated } from 'react-native';
import { TopTabBarLabel } from '@/components/layout/top-tab-bar-label';
import { t } from '@/core/locale';
import type { NavigatorConfig } from '@/core/routes';
import { device } from '@/platform/device';
import { color, ScreenWidth } from '@/theme';
import { TabList } from '../tabs/TabList';
import { backBehaviour } from '../tree';

const TopTabs = createMaterialTopTabNavigator();

type IndicatorProps = Parameters<NonNullable<MaterialTopTabNavigationOptions['tabBarIndicator']>>[0];

/** Renders the underline of the selected tab. It follows the customer's finger during a swipe. */
function renderTopTabBarIndicator({
  width,
  position,
  state,
}: Pick<IndicatorProps, 'width' | 'position' | 'state'>) {
  const lastIndex = state.routes.length - 1;
  const relativeWidth =
    typeof width === 'string' && /^[\d.]+%$/.test(width) ? Number.parseFloat(width) / 100 : null;
  const tabWidth = relativeWidth === null ? Number(width) : relativeWidth * ScreenWidth();
  const tabPosition =
    lastIndex > 0
      ? position.interpolate({
          inputRange: [0, lastIndex],
          outputRange: [0, lastIndex],
          extrapolate: 'clamp',
        })
      : 0;
  return (
    <Animated.View
      style={{
        position: 'absolute',
        bottom: 0,
        height: 2,
        width,
        left: 0,
        backgroundColor: color('topTabBar.indicator'),
        transform: [{ translateX: Animated.multiply(tabPosition, tabWidth) }],
      }}
    />
  );
}

/**
 * Creates the function that returns a tab's options. The library calls that function on every render, so the
 * text and colours match the current settings.
 */
const createTabOptions =
  (labels: NavigatorConfig['labels']) =>
  ({ route: { name } }: { route: { name: string } }): MaterialTopTabNavigationOptions => {
    const labelKey = labels?.[name];
    const text = labelKey && t(labelKey);
    return {
      lazy: true,
      title: text,
      tabBarLabel: ({ focused }) => <TopTabBarLabel text={text} focused={focused} />,
      tabBarActiveTintColor: 'rgba(0,0,0,1)',
      tabBarInactiveTintColor: 'rgba(0,0,0,0.2)',
      tabBarIndicator: renderTopTabBarIndicator,
      tabBarItemStyle: { alignItems: 'stretch' },
      tabBarStyle: {
        backgroundColor: color('topTabBar.background'),
        shadowColor: '#000',
        shadowOffset: { width: 0, height: 0 },
        shadowOpacity: 0.1,
        shadowRadius: 6,
        elevation: 6,
      },
      sceneStyle: { backgroundColor: color('background') },
    };
  };

// Wrap the library's tab bar to support the arrow keys.
const renderTabBar = (props: MaterialTopTabBarProps) => (
  <TabList role="presentation">
    <MaterialTopTabBar {...props} />
  </TabList>
);

// Prevent browsers from scrolling the tabs sideways when a field gets the focus while its page slides in.
// `overflow: hidden` doesn't prevent this.
const unscrollableStyle = device.os === 'web' ? { overflow: 'clip' as 'hidden' } : undefined;

interface TopTabsNavigatorProps
  extends Pick<ComponentProps<typeof TopTabs.Navigator>, 'children' | 'initialRouteName' | 'screenLayout'> {
  labels: NavigatorConfig['labels'];
}

/** Renders swipeable pages with a tab bar. It is loaded on demand, because no initial screen uses it. */
export const TopTabsNavigator = ({ labels, ...props }: TopTabsNavigatorProps) => (
  <TopTabs.Navigator
    {...props}
    style={unscrollableStyle}
    tabBar={renderTabBar}
    backBehavior={backBehaviour.topTabs}
    screenOptions={createTabOptions(labels)}
  />
);
