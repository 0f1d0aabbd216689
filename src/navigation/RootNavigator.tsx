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
import { activeRoute, isOpen, placesBack, stepsBack } from './tree';
import { addressOf } from './urls';

// Without it a browser keeps rendering the tabs that are not shown.
if (device.os === 'web') enableScreens(true);
// Both are intended: names resolve from the screen outwards, and parameters are never serialised.
LogBox.ignoreLogs(['Found screens with the same name nested', 'Non-serializable values were found']);
setGlobalNavigator(globalNavigator);

// Preloaded so that they open at once. The offline screen could not be downloaded when it is needed, and the country
// picker opens over a form that a reload would empty.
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

/** The tree, once the loading sequence has opened the application. */
function getApplication() {
  const tree = getTree();
  if (!tree || !stateStore.getState().app.ready) return undefined;
  // The last screen of a deleted account replaces the application, and must not keep the account's URL.
  return isOpen(tree, 'App') || isOpen(tree, 'DeleteUserAccountComplete') ? tree : undefined;
}

const followed = {
  getDepth: () => {
    const tree = getApplication();
    return tree && stepsBack(tree);
  },
  getUrls: () => placesBack(getApplication()!).map(addressOf),
  open: openLink,
  restoreBackStack,
  back: goBack,
};

/**
 * Screens and URLs are opened by navigate.ts, links.ts and history, and the library's own `linking` stays off.
 * With it a browser's back button reopens a finished checkout and, after a sign-out, the former customer's pages;
 * functions among the parameters appear in the URL; and two routes with one path stop every link. Nor does the
 * library find a screen by its name inside another tab, which links, messages and buttons here rely on.
 * Left out, the option would still give the tabs URLs of the library's making.
 */
const noLinks = { enabled: false, prefixes: [] };

interface RootNavigatorProps {
  /** Called when the name of the focused route changes. */
  onRouteChange: (current: CurrentRoute, previous?: CurrentRoute) => void;
}

function getCurrentRoute(): CurrentRoute | undefined {
  const tree = getTree();
  if (!tree) return;
  const { name, key, params } = activeRoute(tree);
  return { routeName: name, key, params };
}

/** The navigation tree, connected to links, the browser's history and the Escape key. */
export function RootNavigator({ onRouteChange }: RootNavigatorProps) {
  const following = useRef<HistoryConnection>(undefined);
  const current = useRef<CurrentRoute>(undefined);
  useEffect(() => onEscape(() => void (pressBack() || goBack())), []);
  useEffect(() => {
    following.current = connectHistory(followed);
    return following.current.disconnect;
  }, []);

  function changed() {
    const next = getCurrentRoute();
    const previous = current.current;
    if (next && next.routeName !== previous?.routeName) {
      current.current = next;
      onRouteChange(next, previous);
    }
    following.current?.update();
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
      linking={noLinks}
      onReady={changed}
      onStateChange={changed}
    >
      <NavigatorByName name="RootStack" />
    </NavigationContainer>
  );
}
