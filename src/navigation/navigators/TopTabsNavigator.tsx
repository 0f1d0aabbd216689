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
import type { Navigator } from '@/core/routes';
import { device } from '@/platform/device';
import { color, ScreenWidth } from '@/theme';
import { TabList } from '../tabs/TabList';
import { backBehaviour } from '../tree';

const TopTabs = createMaterialTopTabNavigator();

type Indicator = Parameters<NonNullable<MaterialTopTabNavigationOptions['tabBarIndicator']>>[0];

/** The underline of the selected tab; it follows the swipe. */
function renderTopTabBarIndicator({
  width,
  position,
  state,
}: Pick<Indicator, 'width' | 'position' | 'state'>) {
  const last = state.routes.length - 1;
  const share = typeof width === 'string' && /^[\d.]+%$/.test(width) ? Number.parseFloat(width) / 100 : null;
  const tabWidth = share === null ? Number(width) : share * ScreenWidth();
  const tab =
    last > 0
      ? position.interpolate({ inputRange: [0, last], outputRange: [0, last], extrapolate: 'clamp' })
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
        transform: [{ translateX: Animated.multiply(tab, tabWidth) }],
      }}
    />
  );
}

/** Read whenever the tabs are rendered, so that texts and colours follow the settings. */
const options =
  (labels: Navigator['labels']) =>
  ({ route: { name } }: { route: { name: string } }): MaterialTopTabNavigationOptions => {
    const label = labels?.[name];
    const text = label && t(label);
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

// Adds arrow-key support around the library's own tab list.
const tabBar = (props: MaterialTopTabBarProps) => (
  <TabList role="presentation">
    <MaterialTopTabBar {...props} />
  </TabList>
);

// A browser scrolls a box with hidden overflow to a field that takes the focus while its page slides in.
const UNSCROLLABLE = device.os === 'web' ? { overflow: 'clip' as 'hidden' } : undefined;

interface TopTabsNavigatorProps
  extends Pick<ComponentProps<typeof TopTabs.Navigator>, 'children' | 'initialRouteName' | 'screenLayout'> {
  labels: Navigator['labels'];
}

/** Swipeable pages with a tab bar. Loaded lazily, since no start screen uses them. */
export const TopTabsNavigator = ({ labels, ...props }: TopTabsNavigatorProps) => (
  <TopTabs.Navigator
    {...props}
    style={UNSCROLLABLE}
    tabBar={tabBar}
    backBehavior={backBehaviour.topTabs}
    screenOptions={options(labels)}
  />
);
