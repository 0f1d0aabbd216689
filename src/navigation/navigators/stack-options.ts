import type { StackCardInterpolationProps, StackNavigationOptions } from '@react-navigation/stack';
import type { NavigatorName, Route, RouteTransition } from '@/core/routes';
import { navigators } from '@/core/routes';
import { device } from '@/platform/device';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { color } from '@/theme';
import { createRouteHeader, isHeaderTransparent } from '../header/RouteHeader';
import type { Params } from '../route-table';

const dimmedBackgroundColor = 'rgba(0,0,0,0.5)';

// Keep each screen's card within its parent view. On the web, the card would otherwise grow with its content,
// and the whole page would scroll.
const createCardStyle = (backgroundColor?: string) =>
  ({ flex: 1, minHeight: 0, overflow: 'hidden', backgroundColor }) as const;

const interpolateFade = ({ current }: StackCardInterpolationProps) => ({
  cardStyle: { opacity: current.progress },
});

const transitionOptions: Record<RouteTransition, StackNavigationOptions> = {
  still: {
    presentation: 'transparentModal',
    animation: 'none',
    cardStyle: createCardStyle(dimmedBackgroundColor),
  },
  clear: { presentation: 'transparentModal', animation: 'none', cardStyle: createCardStyle('transparent') },
  fade: {
    presentation: 'transparentModal',
    animation: 'default',
    cardStyleInterpolator: interpolateFade,
    cardStyle: createCardStyle(dimmedBackgroundColor),
  },
};

/**
 * Returns the options of a modal route. If the modal has a single screen, the screen below stays visible. If
 * the modal has a stack, it covers the screen below.
 */
function getModalOptions({ holds }: Route): StackNavigationOptions {
  const baseOptions = {
    presentation: 'modal',
    animation: device.os === 'web' || prefersReducedMotion() ? 'none' : 'slide_from_bottom',
    gestureEnabled: false,
    cardOverlayEnabled: true,
  } as const;
  return holds
    ? { ...baseOptions, cardStyle: createCardStyle(color('background')) }
    : { ...baseOptions, detachPreviousScreen: false, cardStyle: createCardStyle(dimmedBackgroundColor) };
}

/**
 * Creates the function that returns a stack route's header, background and transition options. The library
 * calls that function on every render, so the colours match the current theme.
 */
export function createStackOptions(navigator: NavigatorName, route: Route) {
  const { modal } = navigators[navigator];
  const { header = { titleParam: 'title' }, holds, look, canSwipeBack } = route;
  const hasHeader = !modal && header !== 'none' && (!holds || navigators[holds].kind === 'topTabs');
  const renderHeader = header === 'none' ? undefined : createRouteHeader(header);

  return ({ route: { params } }: { route: { params?: object } }): StackNavigationOptions => ({
    headerMode: 'screen',
    headerShown: hasHeader,
    header: renderHeader,
    headerTransparent: header !== 'none' && isHeaderTransparent(header, (params ?? {}) as Params),
    ...(modal ? getModalOptions(route) : { cardStyle: createCardStyle(color('background')) }),
    ...(look && transitionOptions[look]),
    ...(canSwipeBack === false && { gestureEnabled: false }),
  });
}
