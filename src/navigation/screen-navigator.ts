import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { logger } from '@/core/logger';
import type { Navigator } from '@/core/navigator';
import { openLink } from './links';
import { getTree, go, goBack, navigationRef } from './navigate';
import type { Params } from './route-table';
import { isTabWithoutScreen, pressTab } from './tabs/press';
import { getRouteChain, type OpenMode, setLastStepParams, stepsToName } from './tree';

type LibraryNavigation = Pick<
  NavigationProp<ParamListBase>,
  'addListener' | 'dispatch' | 'getState' | 'isFocused' | 'setParams'
>;

/**
 * Creates the navigator methods that open a route by its name. The search starts at the route with the given
 * key or, by default, at the focused route.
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
      const targetSteps = setLastStepParams(steps, params as Params);
      if (mode !== 'replace') return go(targetSteps, mode);
      const callingRoute = getRouteChain(tree, key).at(-1)?.route;
      // Use `push` if the new route has the same name, because `navigate` would return to the replaced route.
      return go(targetSteps, callingRoute?.name === name ? 'push' : 'navigate', callingRoute?.key);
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
      // If the screen is focused, call the listener now. Lazily loaded screens miss their first focus event.
      let isFocused = navigation.isFocused();
      if (isFocused) listener();
      const unsubscribeFunctions = [
        navigation.addListener('focus', () => {
          if (!isFocused) listener();
          isFocused = true;
        }),
        navigation.addListener('blur', () => {
          isFocused = false;
        }),
      ];
      return () => {
        for (const unsubscribe of unsubscribeFunctions) unsubscribe();
      };
    },
    onBlur: (listener) => navigation.addListener('blur', listener),
  };
}

/** The navigator for code outside screens. Its methods act on the focused screen. */
export const globalNavigator: Navigator = {
  ...createOpenMethods(),
  openLink,
  back: () => void goBack(),
  popToTop() {
    const tree = getTree();
    const stackEntry =
      tree && getRouteChain(tree).findLast(({ state }) => state.type === 'stack' && (state.index ?? 0) > 0);
    if (stackEntry) navigationRef.dispatch({ ...StackActions.popToTop(), target: stackEntry.state.key });
  },
  setParams(params) {
    const tree = getTree();
    const focusedEntry = tree && getRouteChain(tree).at(-1);
    if (!focusedEntry) return;
    const { route, state } = focusedEntry;
    navigationRef.dispatch({ ...CommonActions.setParams(params), source: route.key, target: state.key });
  },
  isFocused: () => navigationRef.isReady(),
  onFocus(listener) {
    listener();
    return () => {};
  },
  onBlur: () => () => {},
};
