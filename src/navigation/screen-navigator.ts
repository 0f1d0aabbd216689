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
import type { Params } from './table';
import { isTabWithoutScreen, pressTab } from './tabs/press';
import { getRouteChain, type OpenMode, stepsToName, withParams } from './tree';

type LibraryNavigation = Pick<
  NavigationProp<ParamListBase>,
  'addListener' | 'dispatch' | 'getState' | 'isFocused' | 'setParams'
>;

/** Opens routes by name, looked up from the route with this key, else from the focused one. */
function openers(key?: string): Pick<Navigator, OpenMode | 'replace'> {
  const opener =
    (way: OpenMode | 'replace'): Navigator['navigate'] =>
    (name, params) => {
      if (isTabWithoutScreen(name)) return pressTab(name);
      const tree = getTree();
      const steps = tree && stepsToName(tree, name, key);
      if (tree && !steps) logger.warn(`There is no route named ${name}`);
      if (!steps) return false;
      const target = withParams(steps, params as Params);
      if (way !== 'replace') return go(target, way);
      const own = getRouteChain(tree, key).at(-1)?.route;
      // Navigating to its own name would return to the very route that is about to go.
      return go(target, own?.name === name ? 'push' : 'navigate', own?.key);
    };
  return {
    navigate: opener('navigate'),
    push: opener('push'),
    reset: opener('reset'),
    replace: opener('replace'),
  };
}

export function createScreenNavigator(navigation: LibraryNavigation, key: string): Navigator {
  return {
    ...openers(key),
    openLink,
    back: () => void goBack(key),
    popToTop() {
      const { index, key: target } = navigation.getState();
      if (index > 0) navigation.dispatch({ ...StackActions.popToTop(), target });
    },
    setParams: (params) => navigation.setParams(params),
    isFocused: navigation.isFocused,
    onFocus(listener) {
      // The first focus event fires before a lazily loaded screen can listen.
      let isInFront = navigation.isFocused();
      if (isInFront) listener();
      const ends = [
        navigation.addListener('focus', () => {
          if (!isInFront) listener();
          isInFront = true;
        }),
        navigation.addListener('blur', () => {
          isInFront = false;
        }),
      ];
      return () => {
        for (const end of ends) end();
      };
    },
    onBlur: (listener) => navigation.addListener('blur', listener),
  };
}

/** For code outside screens; it acts from the focused route. */
export const globalNavigator: Navigator = {
  ...openers(),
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
    const front = tree && getRouteChain(tree).at(-1);
    if (!front) return;
    const { route, state } = front;
    container.dispatch({ ...CommonActions.setParams(params), source: route.key, target: state.key });
  },
  isFocused: () => container.isReady(),
  onFocus(listener) {
    listener();
    return () => {};
  },
  onBlur: () => () => {},
};
