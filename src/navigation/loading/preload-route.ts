import { type RouteName, routesNamed } from '@/core/routes';
import { firstOf, routesOf } from '../table';
import { preload } from './loaded-screen';

/** The screen that shows when the route is opened. */
function screenOf(name: RouteName) {
  let route = routesNamed(name)[0];
  while (route?.holds) route = routesOf(route.holds)[firstOf(route.holds)];
  return route?.screen;
}

/** Loads the code of the screen that shows when the route is opened. */
export async function preloadRoute(name: RouteName) {
  const screen = screenOf(name);
  if (screen) await preload(screen);
}

/** Also prefetches that screen's data, if it offers `prepare`. */
export async function prepareRoute(name: RouteName) {
  const screen = screenOf(name);
  if (screen) await (await preload(screen)).prepare?.();
}
