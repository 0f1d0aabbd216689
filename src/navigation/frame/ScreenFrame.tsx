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

/** Gives a screen, or its header, the navigator and the parameters of its route. */
export function RouteProvider({ route, navigation, children }: RouteProviderProps) {
  const parent = useContext(RouteContext) ?? undefined;
  const navigator = useMemo(() => createScreenNavigator(navigation, route.key), [navigation, route.key]);
  const inUse = useMemo(
    (): ActiveRoute => ({ name: route.name as RouteName, params: route.params ?? {}, parent }),
    [route, parent],
  );
  return (
    <NavigatorContext value={navigator}>
      <RouteContext value={inUse}>{children}</RouteContext>
    </NavigatorContext>
  );
}

interface ScreenFrameProps extends RouteProviderProps {
  /** The screen can be visible without focus, beneath a modal, so it renders at once. */
  rendersWithoutFocus: boolean;
}

/** Wraps every screen with its navigator, header height and error boundary. */
export function ScreenFrame({ rendersWithoutFocus, route, navigation, children }: ScreenFrameProps) {
  const headerHeight = useContext(LibraryHeaderHeightContext) ?? 0;
  const isFocused = useIsFocused();
  // A deep link also opens the screens beneath its target; they render only when first shown.
  const [isSeen, setSeen] = useState(() => rendersWithoutFocus || isInFront(navigation, route.key));
  if (isFocused && !isSeen) setSeen(true);
  // Reported here, so that the dialog's opener is told even if the screen's code never loads.
  const { onDismissed } = (route.params ?? {}) as ParamsOf<'ModalDialog'>;
  useEffect(() => onDismissed, [onDismissed]);
  if (!isSeen) return null;
  // A modal has no header, so its error view needs a close button.
  const { type, routes } = navigation.getState();
  const isSheet = rendersWithoutFocus && type === 'stack' && routes[0]?.key !== route.key;

  return (
    <RouteProvider route={route} navigation={navigation}>
      <HeaderHeightContext value={headerHeight}>
        <InertContainer route={route.name} isInert={!isFocused}>
          <ErrorBoundary
            name={route.name}
            resetKey={route.params}
            onClose={isSheet ? () => goBack(route.key) : undefined}
          >
            {children}
          </ErrorBoundary>
        </InertContainer>
      </HeaderHeightContext>
    </RouteProvider>
  );
}

/** Whether it is the top route of its own navigator, even beneath a modal. */
function isInFront(navigation: NavigationProp<ParamListBase>, key: string) {
  const { index, routes } = navigation.getState();
  return routes[index]?.key === key;
}
