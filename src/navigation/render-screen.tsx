import { act, render } from '@testing-library/react-native';
import { type ReactElement, useSyncExternalStore } from 'react';
import { Provider } from 'react-redux';
import { SET_CURRENT_ROUTE } from '@/core/action-types';
import {
  type ActiveRoute,
  type Navigator,
  NavigatorContext,
  RouteContext,
  setGlobalNavigator,
} from '@/core/navigator';
import { findRoutesByName, type ParamsOf, type RouteName } from '@/core/routes';
import { stateStore } from '@/core/store';
import { createSignal } from '@/platform/signal';
import { importScreen } from './screens';

type Listener = () => void;

interface ProvidersProps {
  navigator: Navigator;
  subscribe: (listener: Listener) => () => void;
  getRoute: () => ActiveRoute;
  children: ReactElement;
}

function Providers({ navigator, subscribe, getRoute, children }: ProvidersProps) {
  const route = useSyncExternalStore(subscribe, getRoute);
  return (
    <Provider store={stateStore}>
      <NavigatorContext value={navigator}>
        <RouteContext value={route}>{children}</RouteContext>
      </NavigatorContext>
    </Provider>
  );
}

/**
 * Renders an element inside a focused route, with the store and a mock navigator. The mock's `setParams`
 * updates the route parameters, as in the app.
 */
export function renderInRoute<Name extends RouteName>(
  element: ReactElement,
  name: Name = 'Home' as Name,
  initialParams: Partial<ParamsOf<Name>> = {},
  overrides: Partial<Navigator> = {},
) {
  const changeSignal = createSignal();
  const focusSignal = createSignal();
  const blurSignal = createSignal();
  let route = { name, params: initialParams };
  let isFocused = true;

  function replaceParams(params: Partial<ParamsOf<Name>>) {
    route = { name, params };
    changeSignal.notify();
  }

  const createNavigateMock = () => jest.fn((_name: string, _params?: object) => true);
  const navigatorMocks = {
    navigate: createNavigateMock(),
    push: createNavigateMock(),
    replace: createNavigateMock(),
    reset: createNavigateMock(),
    openLink: jest.fn((_link: string) => true),
    back: jest.fn(),
    popToTop: jest.fn(),
    setParams: jest.fn((newParams: object) => replaceParams({ ...route.params, ...newParams })),
  };
  const navigator: Navigator = Object.assign(
    navigatorMocks,
    {
      isFocused: () => isFocused,
      onFocus(listener: Listener) {
        if (isFocused) listener();
        return focusSignal.subscribe(listener);
      },
      onBlur: blurSignal.subscribe,
    },
    overrides,
  );
  setGlobalNavigator(navigator);
  stateStore.dispatch({ type: SET_CURRENT_ROUTE, currentRoute: { routeName: name } });

  const wrapper = ({ children }: { children: ReactElement }) => (
    <Providers navigator={navigator} subscribe={changeSignal.subscribe} getRoute={() => route}>
      {children}
    </Providers>
  );
  render(element, { wrapper });

  const setFocused = (focused: boolean) =>
    act(() => {
      isFocused = focused;
      (focused ? focusSignal : blurSignal).notify();
    });

  return {
    navigator: navigatorMocks,
    /** Returns the route's current parameters, including those that the screen has set for its header. */
    getParams: () => route.params,
    /** Reopens the route with other parameters. */
    reopen: (params: Partial<ParamsOf<Name>>) => act(() => replaceParams(params)),
    focus: () => setFocused(true),
    blur: () => setFocused(false),
  };
}

/** Renders the screen of a route. Adds `params` to the route's default parameters. */
export async function renderScreen<Name extends RouteName>(
  name: Name,
  params: Partial<ParamsOf<Name>> = {},
  overrides: Partial<Navigator> = {},
) {
  const route = findRoutesByName(name).find(({ screen }) => screen);
  const Screen = route?.screen && (await importScreen(route.screen));
  if (!Screen) throw new Error(`The route ${name} has no screen.`);
  const rendered = renderInRoute(<Screen />, name, { ...route?.params, ...params }, overrides);
  // Let resolved promises update the screen inside `act`.
  await act(async () => {});
  return rendered;
}
