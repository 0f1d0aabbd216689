import { findRoutesByName, type RouteName } from '@/core/routes';
import { firstOf, getRoutes } from '../route-table';
import { preload } from './lazy-screen';

/** Finds the name of the screen that is visible when the route opens. */
function findScreenName(name: RouteName) {
  let route = findRoutesByName(name)[0];
  while (route?.holds) route = getRoutes(route.holds)[firstOf(route.holds)];
  return route?.screen;
}

/** Loads the code of the screen that is visible when the route opens. */
export async function preloadRoute(name: RouteName) {
  const screen = findScreenName(name);
  if (screen) await preload(screen);
}

/**
 * Loads the screen's code like `preloadRoute`, and also prefetches its data if the screen has a `prepare`
 * function.
 */
export async function prefetchRoute(name: RouteName) {
  const screen = findScreenName(name);
  if (screen) await (await preload(screen)).prepare?.();
}
