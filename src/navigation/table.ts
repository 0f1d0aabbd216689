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

function inOrder(names: string[], order: readonly string[]) {
  const place = (name: string) => (order.includes(name) ? order.indexOf(name) : order.length);
  return [...names].sort((one, other) => place(one) - place(other));
}

const tables = new Map<NavigatorName, Record<string, Route>>();

/** The routes that a navigator has in this build, in its order. */
export function getRoutes(navigator: NavigatorName): Readonly<Record<string, Route>> {
  let table = tables.get(navigator);
  if (!table) {
    const { order, routes } = navigators[navigator];
    const names = Object.keys(routes).filter((name) => !routes[name]!.isTrialOnly || __CONF__.TRIAL_SERVER);
    const ordered = order ? inOrder(names, __CONF__[order]) : names;
    table = Object.fromEntries(ordered.map((name) => [name, routes[name]!]));
    tables.set(navigator, table);
  }
  return table;
}

/** The route on which a navigator opens. */
export function firstOf(navigator: NavigatorName): string {
  if (navigators[navigator].kind === 'tabs') return getInitialTab().key;
  return navigators[navigator].initial ?? Object.keys(getRoutes(navigator))[0]!;
}

/** Whether a route can be opened without parameters. */
export const standsAlone = (navigator: NavigatorName, name: string) =>
  !getPathParameters(getRoutes(navigator)[name]!.path).length;

/** The route on which a navigator opens with these parameters: a page is named by its slug or by its id. */
export function entranceOf(navigator: NavigatorName, params: Params | undefined): string {
  const first = firstOf(navigator);
  if (standsAlone(navigator, first)) return first;
  const isFilled = (name: string) =>
    getPathParameters(getRoutes(navigator)[name]!.path).every((key) => params?.[key]);
  return [first, ...Object.keys(getRoutes(navigator))].find(isFilled) ?? first;
}

const remembered = <Result>(compute: (name: string) => Result) => {
  const results = new Map<string, Result>();
  return (name: string): Result => {
    if (!results.has(name)) results.set(name, compute(name));
    return results.get(name)!;
  };
};

const withParameters = Object.values(navigators)
  .flatMap(({ routes }) => Object.values(routes))
  .filter(({ path }) => path?.includes(':'));

/**
 * The parameters that distinguish two routes of one name, such as product 1 from product 2. Routes of the
 * same screen share them, whichever of them their own path binds.
 */
export const identityOf = remembered((name) => {
  const own = findRoutesByName(name);
  const screens = own.map(({ screen }) => screen);
  const alike = withParameters.filter(({ screen }) => screen && screens.includes(screen));
  return [...new Set([...own, ...alike].flatMap(({ path }) => getPathParameters(path)))];
});
