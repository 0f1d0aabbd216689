import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { withNavigationControlByCommerceTypeChange } from '@/components/layout/screen-wrappers';
import { type NavigatorConfig, type NavigatorName, navigators, type Route } from '@/core/routes';
import { CartHomeContainer } from '../CartHomeContainer';
import { ScreenFrame } from '../frame/ScreenFrame';
import { LazyScreen, registerScreen } from '../loading/lazy-screen';
import { firstOf, getRoutes } from '../route-table';
import { AboveTabBar } from '../tabs/AboveTabBar';
import { CustomBottomTabMenu } from '../tabs/CustomBottomTabMenu';
import { backBehaviour } from '../tree';
import { createSwitchNavigator } from './SwitchNavigator';
import { createStackOptions } from './stack-options';

const Stack = createStackNavigator();
const Switch = createSwitchNavigator();
const Tabs = createBottomTabNavigator();
// Use the stack's `Screen` everywhere, because all of React Navigation's navigators share this component.
const Screen = Stack.Screen as ComponentType<Record<string, unknown>>;

interface LayoutProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
  children: ReactElement;
}

const createLayout = (rendersWithoutFocus: boolean) => (props: LayoutProps) => (
  <ScreenFrame rendersWithoutFocus={rendersWithoutFocus} {...props} />
);
const eagerLayout = createLayout(true);
const stackLayout = createLayout(false);
const tabLayout = (props: LayoutProps) => <AboveTabBar>{eagerLayout(props)}</AboveTabBar>;

registerScreen('CartHomeContainer', CartHomeContainer);

const LazyScreenWithReset = withNavigationControlByCommerceTypeChange(LazyScreen);

function RouteContent({ holds, screen, resetsOnCommerceTypeChange }: Route) {
  const nestedNavigator = holds && <NavigatorByName name={holds} />;
  if (!screen) return nestedNavigator;
  if (nestedNavigator) return <LazyScreen name={screen}>{nestedNavigator}</LazyScreen>;
  return resetsOnCommerceTypeChange ? <LazyScreenWithReset name={screen} /> : <LazyScreen name={screen} />;
}

const cachedRouteElements = new Map<NavigatorName, ReactElement[]>();

/** Returns a navigator's `Screen` elements, which are created on the first call and then cached. */
function getRouteElements(name: NavigatorName, options?: typeof createStackOptions) {
  let routeElements = cachedRouteElements.get(name);
  if (!routeElements) {
    routeElements = Object.entries(getRoutes(name)).map(([routeName, route]) => (
      <Screen key={routeName} name={routeName} initialParams={route.params} options={options?.(name, route)}>
        {() => <RouteContent {...route} />}
      </Screen>
    ));
    cachedRouteElements.set(name, routeElements);
  }
  return routeElements;
}

const navigatorViews: Record<NavigatorConfig['kind'], (props: { name: NavigatorName }) => ReactNode> = {
  stack: ({ name }) => (
    <Stack.Navigator
      initialRouteName={firstOf(name)}
      screenLayout={navigators[name].modal ? eagerLayout : stackLayout}
    >
      {getRouteElements(name, createStackOptions)}
    </Stack.Navigator>
  ),
  switch: ({ name }) => (
    <Switch.Navigator initialRouteName={firstOf(name)} screenLayout={eagerLayout}>
      {getRouteElements(name)}
    </Switch.Navigator>
  ),
  tabs: ({ name }) => (
    <Tabs.Navigator
      initialRouteName={firstOf(name)}
      backBehavior={backBehaviour.tabs}
      screenOptions={{ headerShown: false }}
      screenLayout={tabLayout}
      tabBar={({ state, navigation }) => (
        <CustomBottomTabMenu focusedTab={state.routes[state.index]!.name} navigation={navigation} />
      )}
    >
      {getRouteElements(name)}
    </Tabs.Navigator>
  ),
  topTabs: ({ name }) => (
    <LazyScreen
      name="TopTabsNavigator"
      initialRouteName={firstOf(name)}
      labels={navigators[name].labels}
      screenLayout={eagerLayout}
    >
      {getRouteElements(name)}
    </LazyScreen>
  ),
};

/** Renders a navigator from the route table. The same navigator may be mounted in several places. */
export function NavigatorByName({ name }: { name: NavigatorName }) {
  const NavigatorView = navigatorViews[navigators[name].kind];
  return <NavigatorView name={name} />;
}
