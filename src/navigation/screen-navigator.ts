import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { logger } from '@/core/logger';
import type { Navigator } from '@/core/navigator';
import { openLink } from './links';
import { container, getTree, go, goBack } from './navigate';
import type { Params } from './route-table';
import { isTabWithoutScreen, pressTab } from './tabs/press';
import { getRouteChain, type OpenMode, setLastStepParams, stepsToName } from './tree';

type LibraryNavigation = Pick<
  NavigationProp<ParamListBase>,
  'addListener' | 'dispatch' | 'getState' | 'isFocused' | 'setParams'
>;

/**
 * Creates the methods that open a route by its name. They search from the route with the given key or, by
 * default, from the focused route.
 */
function createOpenMethods(key?: string): Pick<Navigator, OpenMode | 'replace'> {
  const createOpenMethod =
    (mode: OpenMode | 'replace'): Navigator['navigate'] =>
    (name, params) => {
      if (isTabWithoutScreen(name)) return pressTab(name);
      const tree = getTree();
      const steps = tree && stepsToName(tree, name, key);
      if (tree && !steps) logger.warn(`Unknown route: ${name}`);
      if (!steps) return false;
      const target = setLastStepParams(steps, params as Params);
      if (mode !== 'replace') return go(target, mode);
      const callingRoute = getRouteChain(tree, key).at(-1)?.route;
      // Push a route with the same name, because `navigate` would return to the route that is being replaced.
      return go(target, callingRoute?.name === name ? 'push' : 'navigate', callingRoute?.key);
    };
  return {
    navigate: createOpenMethod('navigate'),
    push: createOpenMethod('push'),
    reset: createOpenMethod('reset'),
    replace: createOpenMethod('replace'),
  };
}

export function createScreenNavigator(navigation: LibraryNavigation, key: string): Navigator {
  return {
    ...createOpenMethods(key),
    openLink,
    back: () => void goBack(key),
    popToTop() {
      const { index, key: target } = navigation.getState();
      if (index > 0) navigation.dispatch({ ...StackActions.popToTop(), target });
    },
    setParams: (params) => navigation.setParams(params),
    isFocused: navigation.isFocused,
    onFocus(listener) {
      // Call the listener now if the screen is focused. A lazily loaded screen misses its first focus event.
      let isFocused = navigation.isFocused();
      if (isFocused) listener();
      const subscriptions = [
        navigation.addListener('focus', () => {
          if (!isFocused) listener();
          isFocused = true;
        }),
        navigation.addListener('blur', () => {
          isFocused = false;
        }),
      ];
      return () => {
        for (const unsubscribe of subscriptions) unsubscribe();
      };
    },
    onBlur: (listener) => navigation.addListener('blur', listener),
  };
}

/** The navigator for code outside screens. It searches from the focused route. */
export const globalNavigator: Navigator = {
  ...createOpenMethods(),
  openLink,
  back: () => void goBack(),
  popToTop() {
    const tree = getTree();
    const stack =
      tree && getRouteChain(tree).findLast(({ state }) => state.type === 'stack' && (state.index ?? 0) > 0);
    if (stack) container.dispatch({ ...StackActions.popToTop(), target: stack.state.key });
  },
  setParams(params) {
    const tree = getTree();
    const focusedEntry = tree && getRouteChain(tree).at(-1);
    if (!focusedEntry) return;
    const { route, state } = focusedEntry;
    container.dispatch({ ...CommonActions.setParams(params), source: route.key, target: state.key });
  },
  isFocused: () => container.isReady(),
  onFocus(listener) {
    listener();
    return () => {};
  },
  onBlur: () => () => {},
};
