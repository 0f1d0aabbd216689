import { HeaderHeightContext as LibraryHeaderHeightContext } from '@react-navigation/elements';
import {
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
  useIsFocused,
} from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { ErrorBoundary } from '@/components/feedback/error-boundary/ErrorBoundary';
import { type ActiveRoute, HeaderHeightContext, NavigatorContext, RouteContext } from '@/core/navigator';
import type { ParamsOf, RouteName } from '@/core/routes';
import { goBack } from '../navigate';
import { createScreenNavigator } from '../screen-navigator';
import { InertContainer } from './InertContainer';

interface RouteProviderProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
  children: ReactNode;
}

/** Provides the navigator and the route parameters to a screen or its header. */
export function RouteProvider({ route, navigation, children }: RouteProviderProps) {
  const parentRoute = useContext(RouteContext) ?? undefined;
  const navigator = useMemo(() => createScreenNavigator(navigation, route.key), [navigation, route.key]);
  const activeRoute = useMemo(
    (): ActiveRoute => ({ name: route.name as RouteName, params: route.params ?? {}, parent: parentRoute }),
    [route, parentRoute],
  );
  return (
    <NavigatorContext value={navigator}>
      <RouteContext value={activeRoute}>{children}</RouteContext>
    </NavigatorContext>
  );
}

interface ScreenFrameProps extends RouteProviderProps {
  /** Whether to render the screen before it is first focused, because it may be visible below a modal. */
  rendersWithoutFocus: boolean;
}

/** Wraps a screen in an error boundary, and provides its navigator and header height. */
export function ScreenFrame({ rendersWithoutFocus, route, navigation, children }: ScreenFrameProps) {
  const headerHeight = useContext(LibraryHeaderHeightContext) ?? 0;
  const isFocused = useIsFocused();
  // A deep link also opens the screens below its target. Render them only when the customer returns to them.
  const [isRendered, setRendered] = useState(() => rendersWithoutFocus || isTopRoute(navigation, route.key));
  if (isFocused && !isRendered) setRendered(true);
  // Call `onDismissed` here instead of in the dialog, so that `showDialog` resolves even if the dialog's code
  // never loads.
  const { onDismissed } = (route.params ?? {}) as ParamsOf<'ModalDialog'>;
  useEffect(() => onDismissed, [onDismissed]);
  if (!isRendered) return null;
  // Add a close button to a modal's error view, because modals have no header with a back button.
  const { type, routes } = navigation.getState();
  const isModal = rendersWithoutFocus && type === 'stack' && routes[0]?.key !== route.key;

  return (
    <RouteProvider route={route} navigation={navigation}>
      <HeaderHeightContext value={headerHeight}>
        <InertContainer route={route.name} isInert={!isFocused}>
          <ErrorBoundary
            name={route.name}
            resetKey={route.params}
            onClose={isModal ? () => goBack(route.key) : undefined}
          >
            {children}
          </ErrorBoundary>
        </InertContainer>
      </HeaderHeightContext>
    </RouteProvider>
  );
}

/** Returns whether the route is on top in its own navigator, even if a modal covers that navigator. */
function isTopRoute(navigation: NavigationProp<ParamListBase>, key: string) {
  const { index, routes } = navigation.getState();
  return routes[index]?.key === key;
}
