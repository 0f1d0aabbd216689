import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { LogBox } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { afterFirstScreen } from '@/core/first-screen';
import { setGlobalNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import type { CurrentRoute } from '@/core/store/app';
import { onEscape, pressBack } from '@/platform/back';
import { device } from '@/platform/device';
import { color } from '@/theme';
import { connectHistory } from './history';
import type { HistoryConnection } from './history/types';
import { openLink, restoreBackStack } from './links';
import { preload } from './loading/lazy-screen';
import { container, getTree, goBack } from './navigate';
import { NavigatorByName } from './navigators';
import { globalNavigator } from './screen-navigator';
import { getBackStack, getBackStackDepth, getFocusedRoute, isOpen } from './tree';
import { getUrl } from './urls';

// react-native-screens is off by default on the web. Without it, browsers keep rendering hidden tabs.
if (device.os === 'web') enableScreens(true);
// Both warnings are expected. Several navigators may have a route with the same name, and route parameters
// are never serialised.
LogBox.ignoreLogs(['Found screens with the same name nested', 'Non-serializable values were found']);
setGlobalNavigator(globalNavigator);

// Preload screens that must open without a delay. The offline screen can't be downloaded once the device is
// offline. If the country picker failed to load, reloading the page would clear the form below it.
afterFirstScreen.then(() => {
  const names = [
    'ProductDetailScreen',
    'CountryPickerScreen',
    'ModalDialogScreen',
    'NetworkConnectionScreen',
    'SelectorDialogScreen',
  ] as const;
  for (const name of names) preload(name).catch(() => {});
});

/** Returns the navigation tree, or undefined while the app is loading. */
function getLoadedTree() {
  const tree = getTree();
  if (!tree || !stateStore.getState().app.ready) return undefined;
  // `DeleteUserAccountComplete` replaces `App`. Include it, so that the URL of the deleted account is
  // replaced as well.
  return isOpen(tree, 'App') || isOpen(tree, 'DeleteUserAccountComplete') ? tree : undefined;
}

const historyClient = {
  getDepth: () => {
    const tree = getLoadedTree();
    return tree && getBackStackDepth(tree);
  },
  getUrls: () => getBackStack(getLoadedTree()!).map(getUrl),
  open: openLink,
  restoreBackStack,
  back: goBack,
};

/**
 * Turns off the library's own linking, because `navigate.ts`, `links.ts` and `history` open screens and URLs.
 * With the library's linking:
 * - The back button would reopen a finished checkout or, after a sign-out, the previous customer's pages.
 * - Function parameters would appear in the URL.
 * - Two routes with the same path would break all links.
 * - Links, messages and buttons could not open a screen in another tab by its name.
 * Omitting the option is not enough, because the library would still generate URLs for the tabs.
 */
const disabledLinking = { enabled: false, prefixes: [] };

interface RootNavigatorProps {
  /** Called when the name of the focused route changes. */
  onRouteChange: (current: CurrentRoute, previous?: CurrentRoute) => void;
}

function getCurrentRoute(): CurrentRoute | undefined {
  const tree = getTree();
  if (!tree) return;
  const { name, key, params } = getFocusedRoute(tree);
  return { routeName: name, key, params };
}

/** Renders the navigation tree and connects it to links, the browser history and the Escape key. */
export function RootNavigator({ onRouteChange }: RootNavigatorProps) {
  const historyRef = useRef<HistoryConnection>(undefined);
  const currentRouteRef = useRef<CurrentRoute>(undefined);
  useEffect(() => onEscape(() => void (pressBack() || goBack())), []);
  useEffect(() => {
    historyRef.current = connectHistory(historyClient);
    return historyRef.current.disconnect;
  }, []);

  function handleStateChange() {
    const nextRoute = getCurrentRoute();
    const previous = currentRouteRef.current;
    if (nextRoute && nextRoute.routeName !== previous?.routeName) {
      currentRouteRef.current = nextRoute;
      onRouteChange(nextRoute, previous);
    }
    historyRef.current?.update();
  }

  const colors = {
    ...DefaultTheme.colors,
    background: color('background') ?? DefaultTheme.colors.background,
  };
  return (
    <NavigationContainer
      ref={container}
      theme={{ ...DefaultTheme, colors }}
      documentTitle={{ enabled: false }}
      linking={disabledLinking}
      onReady={handleStateChange}
      onStateChange={handleStateChange}
    >
      <NavigatorByName name="RootStack" />
    </NavigationContainer>
  );
}
