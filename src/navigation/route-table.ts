import { __CONF__ } from '@/core/config';
import {
  findRoutesByName,
  getPathParameters,
  type NavigatorName,
  navigators,
  type Route,
} from '@/core/routes';
import { getInitialTab } from './tabs/items';

export type Params = Record<string, unknown>;

function sortByOrder(names: string[], order: readonly string[]) {
  const getPosition = (name: string) => (order.includes(name) ? order.indexOf(name) : order.length);
  return [...names].sort((first, second) => getPosition(first) - getPosition(second));
}

const routesByNavigator = new Map<NavigatorName, Record<string, Route>>();

/** Returns the routes that a navigator has in this build, in display order. */
export function getRoutes(navigator: NavigatorName): Readonly<Record<string, Route>> {
  let availableRoutes = routesByNavigator.get(navigator);
  if (!availableRoutes) {
    const { tabOrderSetting, routes } = navigators[navigator];
    const names = Object.keys(routes).filter((name) => !routes[name]!.isTrialOnly || __CONF__.TRIAL_SERVER);
    const orderedNames = tabOrderSetting ? sortByOrder(names, __CONF__[tabOrderSetting]) : names;
    availableRoutes = Object.fromEntries(orderedNames.map((name) => [name, routes[name]!]));
    routesByNavigator.set(navigator, availableRoutes);
  }
  return availableRoutes;
}

/** Returns the name of a navigator's initial route. */
export function firstOf(navigator: NavigatorName): string {
  if (navigators[navigator].kind === 'tabs') return getInitialTab().key;
  return navigators[navigator].initial ?? Object.keys(getRoutes(navigator))[0]!;
}

export const canOpenWithoutParams = (navigator: NavigatorName, name: string) =>
  !getPathParameters(getRoutes(navigator)[name]!.path).length;

/**
 * Returns the name of the route that a navigator shows first when it is opened with the given parameters. For
 * example, pages have one route for slugs and another one for IDs.
 */
export function getEntryRoute(navigator: NavigatorName, params: Params | undefined): string {
  const initialRoute = firstOf(navigator);
  if (canOpenWithoutParams(navigator, initialRoute)) return initialRoute;
  const hasPathParams = (name: string) =>
    getPathParameters(getRoutes(navigator)[name]!.path).every((key) => params?.[key]);
  return [initialRoute, ...Object.keys(getRoutes(navigator))].find(hasPathParams) ?? initialRoute;
}

const memoize = <Result>(compute: (name: string) => Result) => {
  const cachedResults = new Map<string, Result>();
  return (name: string): Result => {
    if (!cachedResults.has(name)) cachedResults.set(name, compute(name));
    return cachedResults.get(name)!;
  };
};

const routesWithPathParams = Object.values(navigators)
  .flatMap(({ routes }) => Object.values(routes))
  .filter(({ path }) => path?.includes(':'));

/**
 * Returns the names of the parameters that distinguish open routes with the same name. For example, two
 * product pages differ in their `productId`. Includes the path parameters of all routes that show the same
 * screen.
 */
export const getIdentityParamNames = memoize((name) => {
  const sameNameRoutes = findRoutesByName(name);
  const screens = sameNameRoutes.map(({ screen }) => screen);
  const sameScreenRoutes = routesWithPathParams.filter(({ screen }) => screen && screens.includes(screen));
  return [
    ...new Set([...sameNameRoutes, ...sameScreenRoutes].flatMap(({ path }) => getPathParameters(path))),
  ];
});
