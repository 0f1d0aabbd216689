import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { withNavigationControlByCommerceTypeChange } from '@/components/layout/screen-wrappers';
import { type Navigator, type NavigatorName, navigators, type Route } from '@/core/routes';
import { CartHomeContainer } from '../CartHomeContainer';
import { ScreenFrame } from '../frame/ScreenFrame';
import { LazyScreen, registerScreen } from '../loading/lazy-screen';
import { firstOf, getRoutes } from '../table';
import { AboveTabBar } from '../tabs/AboveTabBar';
import { CustomBottomTabMenu } from '../tabs/CustomBottomTabMenu';
import { backBehaviour } from '../tree';
import { createSwitchNavigator } from './SwitchNavigator';
import { stackOptions } from './stack-options';

const Stack = createStackNavigator();
const Switch = createSwitchNavigator();
const Tabs = createBottomTabNavigator();
// The library uses the same `Screen` for every kind of navigator.
const Screen = Stack.Screen as ComponentType<Record<string, unknown>>;

interface LayoutProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
  children: ReactElement;
}

const frame = (isGround: boolean) => (props: LayoutProps) => (
  <ScreenFrame rendersWithoutFocus={isGround} {...props} />
);
const onGround = frame(true);
const inStack = frame(false);
const aboveTabBar = (props: LayoutProps) => <AboveTabBar>{onGround(props)}</AboveTabBar>;

registerScreen('CartHomeContainer', CartHomeContainer);

const GuardedScreen = withNavigationControlByCommerceTypeChange(LazyScreen);

function Content({ holds, screen, resetsOnCommerceTypeChange }: Route) {
  const inside = holds && <NavigatorByName name={holds} />;
  if (!screen) return inside;
  if (inside) return <LazyScreen name={screen}>{inside}</LazyScreen>;
  return resetsOnCommerceTypeChange ? <GuardedScreen name={screen} /> : <LazyScreen name={screen} />;
}

const known = new Map<NavigatorName, ReactElement[]>();

/** The routes of a navigator as its elements, made once. */
function elements(name: NavigatorName, options?: typeof stackOptions) {
  let made = known.get(name);
  if (!made) {
    made = Object.entries(getRoutes(name)).map(([routeName, route]) => (
      <Screen key={routeName} name={routeName} initialParams={route.params} options={options?.(name, route)}>
        {() => <Content {...route} />}
      </Screen>
    ));
    known.set(name, made);
  }
  return made;
}

const views: Record<Navigator['kind'], (props: { name: NavigatorName }) => ReactNode> = {
  stack: ({ name }) => (
    <Stack.Navigator
      initialRouteName={firstOf(name)}
      screenLayout={navigators[name].modal ? onGround : inStack}
    >
      {elements(name, stackOptions)}
    </Stack.Navigator>
  ),
  switch: ({ name }) => (
    <Switch.Navigator initialRouteName={firstOf(name)} screenLayout={onGround}>
      {elements(name)}
    </Switch.Navigator>
  ),
  tabs: ({ name }) => (
    <Tabs.Navigator
      initialRouteName={firstOf(name)}
      backBehavior={backBehaviour.tabs}
      screenOptions={{ headerShown: false }}
      screenLayout={aboveTabBar}
      tabBar={({ state, navigation }) => (
        <CustomBottomTabMenu front={state.routes[state.index]!.name} navigation={navigation} />
      )}
    >
      {elements(name)}
    </Tabs.Navigator>
  ),
  topTabs: ({ name }) => (
    <LazyScreen
      name="TopTabsNavigator"
      initialRouteName={firstOf(name)}
      labels={navigators[name].labels}
      screenLayout={onGround}
    >
      {elements(name)}
    </LazyScreen>
  ),
};

/** A navigator of the route table; it may be mounted in several places. */
export function NavigatorByName({ name }: { name: NavigatorName }) {
  const View = views[navigators[name].kind];
  return <View name={name} />;
}
