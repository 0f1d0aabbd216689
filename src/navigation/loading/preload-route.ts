import { type RouteName, routesNamed } from '@/core/routes';
import { firstOf, routesOf } from '../table';
import { preload } from './loaded-screen';

/** Loads the code of the screen that shows when the route is opened. */
export async function preloadRoute(name: RouteName) {
  let route = routesNamed(name)[0];
  while (route?.holds) route = routesOf(route.holds)[firstOf(route.holds)];
  if (route?.screen) await preload(route.screen);
}
