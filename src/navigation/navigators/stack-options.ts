import type { StackCardInterpolationProps, StackNavigationOptions } from '@react-navigation/stack';
import type { Look, NavigatorName, Route } from '@/core/routes';
import { navigators } from '@/core/routes';
import { device } from '@/platform/device';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { color } from '@/theme';
import { createRouteHeader, isHeaderTransparent } from '../header/RouteHeader';
import type { Params } from '../table';

const dimmed = 'rgba(0,0,0,0.5)';

// A card fills its space. By itself it would grow with its contents in a browser and let the page scroll.
const card = (backgroundColor?: string) =>
  ({ flex: 1, minHeight: 0, overflow: 'hidden', backgroundColor }) as const;

const fadesIn = ({ current }: StackCardInterpolationProps) => ({ cardStyle: { opacity: current.progress } });

const looks: Record<Look, StackNavigationOptions> = {
  still: { presentation: 'transparentModal', animation: 'none', cardStyle: card(dimmed) },
  clear: { presentation: 'transparentModal', animation: 'none', cardStyle: card('transparent') },
  fade: {
    presentation: 'transparentModal',
    animation: 'default',
    cardStyleInterpolator: fadesIn,
    cardStyle: card(dimmed),
  },
};

/** Modals slide in; a single screen leaves the one beneath visible, a stack covers it. */
function sheet({ holds }: Route): StackNavigationOptions {
  const motion = {
    presentation: 'modal',
    // A browser shows it at once.
    animation: device.os === 'web' || prefersReducedMotion() ? 'none' : 'slide_from_bottom',
    gestureEnabled: false,
    cardOverlayEnabled: true,
  } as const;
  return holds
    ? { ...motion, cardStyle: card(color('background')) }
    : { ...motion, detachPreviousScreen: false, cardStyle: card(dimmed) };
}

/** How a route of a stack looks and moves; colours are read whenever the stack is rendered. */
export function stackOptions(navigator: NavigatorName, route: Route) {
  const { modal } = navigators[navigator];
  const { header = { titleParam: 'title' }, holds, look, swipeBack } = route;
  const hasHeader = !modal && header !== 'none' && (!holds || navigators[holds].kind === 'topTabs');
  const renderHeader = header === 'none' ? undefined : createRouteHeader(header);

  return ({ route: { params } }: { route: { params?: object } }): StackNavigationOptions => ({
    headerMode: 'screen',
    headerShown: hasHeader,
    header: renderHeader,
    headerTransparent: header !== 'none' && isHeaderTransparent(header, (params ?? {}) as Params),
    ...(modal ? sheet(route) : { cardStyle: card(color('background')) }),
    ...(look && looks[look]),
    ...(swipeBack === false && { gestureEnabled: false }),
  });
}
