import { account } from './account';
import { application } from './application';
import type { NavigatorDefinition, RouteDefinition } from './definition';
import { membership } from './membership';
import type { RouteParams } from './params';
import { shop } from './shop';
import { signIn } from './sign-in';

export type { Header, Look } from './definition';
export type {
  ArticleFilters,
  AttemptedPathAndParams,
  DialogButton,
  DialogFields,
  DialogKey,
  RouteFilters,
  RouteParams,
  SelectorRow,
} from './params';
export { linkLists } from './shared';

const table = { ...application, ...shop, ...account, ...membership, ...signIn };

type Table = typeof table;

export type NavigatorName = keyof Table;
/** The names of a navigator's routes. */
export type RouteIn<Navigator extends NavigatorName> = keyof Table[Navigator]['routes'] & string;
export type RouteName = { [Name in NavigatorName]: RouteIn<Name> }[NavigatorName];

/** The parameters with which a route is opened. */
export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : Record<string, never>;

type ScreenIn<Routes> = {
  [Name in keyof Routes]: Routes[Name] extends { screen: infer Screen } ? Screen : never;
}[keyof Routes];
export type ScreenName = { [Name in NavigatorName]: ScreenIn<Table[Name]['routes']> }[NavigatorName];

export type Navigator = NavigatorDefinition<NavigatorName, ScreenName>;
export type Route = RouteDefinition<NavigatorName, ScreenName>;

/** The route table. Navigators, URLs, headers and the lookup by name are derived from it. */
export const navigators: Readonly<Record<NavigatorName, Navigator>> = table;

/** All routes with this name; several navigators may have one. */
export const findRoutesByName = (name: string): Route[] =>
  Object.values(navigators).flatMap(({ routes }) => (Object.hasOwn(routes, name) ? [routes[name]!] : []));

export const isRouteName = (name: string): name is RouteName => findRoutesByName(name).length > 0;

/** The parameters that a path binds: ":productId" gives "productId". */
export const getPathParameters = (path = '') => [...path.matchAll(/:([^/]+)/g)].map(([, name]) => name!);

/** Whether a link may set a parameter of a route; "filters|brandCode" lies inside `filters`. */
export const canLinkSetParameter = (name: string, key: string) =>
  findRoutesByName(name).some(
    ({ link = [], path }) =>
      link === 'anything' || link.includes(key) || getPathParameters(path).includes(key),
  );
