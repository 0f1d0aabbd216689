import { findRoutesByName, type RouteName } from '@/core/routes';
import { firstOf, getRoutes } from '../table';
import { preload } from './lazy-screen';

/** The screen that shows when the route is opened. */
function screenOf(name: RouteName) {
  let route = findRoutesByName(name)[0];
  while (route?.holds) route = getRoutes(route.holds)[firstOf(route.holds)];
  return route?.screen;
}

/** Loads the code of the screen that shows when the route is opened. */
export async function preloadRoute(name: RouteName) {
  const screen = screenOf(name);
  if (screen) await preload(screen);
}

/** Also prefetches that screen's data, if it offers `prepare`. */
export async function prefetchRoute(name: RouteName) {
  const screen = screenOf(name);
  if (screen) await (await preload(screen)).prepare?.();
}
