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
import { getTree, goBack, navigationRef } from './navigate';
import { NavigatorByName } from './navigators';
import { globalNavigator } from './screen-navigator';
import { getBackStackDepth, getFocusedRoute, isRouteOpen } from './tree';
import { getUrls } from './urls';

// Turn on react-native-screens, which is off by default on the web. Otherwise, browsers would keep rendering
// hidden tabs.
if (device.os === 'web') enableScreens(true);
// Ignore these warnings, because both are harmless. Routes in different navigators may share a name, and the
// app never serialises route parameters.
LogBox.ignoreLogs(['Found screens with the same name nested', 'Non-serializable values were found']);
setGlobalNavigator(globalNavigator);

// Preload these screens, because they must open immediately or without a connection. If the country picker
// failed to load, a retry could reload the page and clear the form that the customer is filling in.
afterFirstScreen.then(() => {
  const screenNames = [
    'ProductDetailScreen',
    'CountryPickerScreen',
    'ModalDialogScreen',
    'NetworkConnectionScreen',
    'SelectorDialogScreen',
  ] as const;
  for (const name of screenNames) preload(name).catch(() => {});
});

/** Returns the navigation tree, or undefined while the app is loading. */
function getTreeIfLoaded() {
  const tree = getTree();
  if (!tree || !stateStore.getState().app.ready) return undefined;
  // Also return the tree while `DeleteUserAccountComplete` is open, which replaces `App` after an account
  // deletion. Otherwise, the browser would keep showing the URL of an account page.
  return isRouteOpen(tree, 'App') || isRouteOpen(tree, 'DeleteUserAccountComplete') ? tree : undefined;
}

const historyClient = {
  getDepth: () => {
    const tree = getTreeIfLoaded();
    return tree && getBackStackDepth(tree);
  },
  getUrls: () => getUrls(getTreeIfLoaded()!),
  open: openLink,
  restoreBackStack,
  back: goBack,
};

/**
 * Turns off React Navigation's linking, because the app handles links and URLs itself, in `links.ts` and
 * `history`. Omitting the `linking` option is not enough, because the library would still generate URLs for
 * the tabs.
 * The library's linking would cause these problems:
 * - The back button would reopen a finished checkout or, after a sign-out, the previous customer's pages.
 * - Route parameters that are functions would appear in the URL.
 * - Two routes with the same path would break all links.
 * - Links, notifications and buttons could not open a screen in another tab by its name.
 */
const disabledLinking = { enabled: false, prefixes: [] };

interface RootNavigatorProps {
  /** Called when the name of the focused route changes. */
  onRouteChange: (currentRoute: CurrentRoute, previousRoute?: CurrentRoute) => void;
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
    const previousRoute = currentRouteRef.current;
    if (nextRoute && nextRoute.routeName !== previousRoute?.routeName) {
      currentRouteRef.current = nextRoute;
      onRouteChange(nextRoute, previousRoute);
    }
    historyRef.current?.updateHistory();
  }

  const colors = {
    ...DefaultTheme.colors,
    background: color('background') ?? DefaultTheme.colors.background,
  };
  return (
    <NavigationContainer
      ref={navigationRef}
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
