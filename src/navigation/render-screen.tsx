import { act, render } from '@testing-library/react-native';
import { type ReactElement, useSyncExternalStore } from 'react';
import { Provider } from 'react-redux';
import {
  type ActiveRoute,
  type Navigator,
  NavigatorContext,
  RouteContext,
  setGlobalNavigator,
} from '@/core/navigator';
import { findRoutesByName, type ParamsOf, type RouteName } from '@/core/routes';
import { stateStore } from '@/core/store';
import { importScreen } from './screens';

type Listener = () => void;

function listeners() {
  const all = new Set<Listener>();
  return {
    add(listener: Listener) {
      all.add(listener);
      return () => void all.delete(listener);
    },
    call() {
      for (const listener of [...all]) listener();
    },
  };
}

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
 * For tests: renders an element as the content of a focused route, with the store and a navigator that records
 * its calls. `setParams` updates the route's parameters, as the real one does.
 */
export function renderInRoute<Name extends RouteName>(
  element: ReactElement,
  name: Name = 'Home' as Name,
  given: Partial<ParamsOf<Name>> = {},
  overrides: Partial<Navigator> = {},
) {
  const [changes, focuses, blurs] = [listeners(), listeners(), listeners()];
  let route = { name, params: given };
  let isFocused = true;

  function replaceParams(params: Partial<ParamsOf<Name>>) {
    route = { name, params };
    changes.call();
  }

  const opening = () => jest.fn((_name: string, _params?: object) => true);
  const mocks = {
    navigate: opening(),
    push: opening(),
    replace: opening(),
    reset: opening(),
    openLink: jest.fn((_link: string) => true),
    back: jest.fn(),
    popToTop: jest.fn(),
    setParams: jest.fn((more: object) => replaceParams({ ...route.params, ...more })),
  };
  const navigator: Navigator = Object.assign(
    mocks,
    {
      isFocused: () => isFocused,
      onFocus(listener: Listener) {
        if (isFocused) listener();
        return focuses.add(listener);
      },
      onBlur: blurs.add,
    },
    overrides,
  );
  setGlobalNavigator(navigator);

  const wrapper = ({ children }: { children: ReactElement }) => (
    <Providers navigator={navigator} subscribe={changes.add} getRoute={() => route}>
      {children}
    </Providers>
  );
  render(element, { wrapper });

  const setFocused = (focused: boolean) =>
    act(() => {
      isFocused = focused;
      (focused ? focuses : blurs).call();
    });

  return {
    navigator: mocks,
    /** The route's current parameters, including those that the screen has set for its header. */
    getParams: () => route.params,
    /** Opens the route again with other parameters. */
    reopen: (params: Partial<ParamsOf<Name>>) => act(() => replaceParams(params)),
    focus: () => setFocused(true),
    blur: () => setFocused(false),
  };
}

/** For tests: renders the screen that the route table gives to a route, with the route's default parameters. */
export async function renderScreen<Name extends RouteName>(
  name: Name,
  params: Partial<ParamsOf<Name>> = {},
  overrides: Partial<Navigator> = {},
) {
  const route = findRoutesByName(name).find(({ screen }) => screen);
  const Screen = route?.screen && (await importScreen(route.screen));
  if (!Screen) throw new Error(`The route ${name} has no screen.`);
  const rendered = renderInRoute(<Screen />, name, { ...route?.params, ...params }, overrides);
  // Promises that settle at once would otherwise update the screen outside `act`.
  await act(async () => {});
  return rendered;
}
