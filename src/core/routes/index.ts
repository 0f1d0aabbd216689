import { accountNavigators } from './account';
import { applicationNavigators } from './application';
import type { NavigatorDefinition, RouteDefinition } from './definition';
import { membershipNavigators } from './membership';
import type { RouteParams } from './params';
import { shopNavigators } from './shop';
import { signInNavigators } from './sign-in';

export type { Header, RouteTransition } from './definition';
export type {
  ArticleFilters,
  AttemptedPathAndParams,
  DialogButton,
  DialogKey,
  DialogOptions,
  RouteFilters,
  RouteParams,
  SelectorRow,
} from './params';
export { arrayLinkParams } from './shared';

const routeTable = {
  ...applicationNavigators,
  ...shopNavigators,
  ...accountNavigators,
  ...membershipNavigators,
  ...signInNavigators,
};

type RouteTable = typeof routeTable;

export type NavigatorName = keyof RouteTable;
/** The names of a navigator's routes. */
export type RouteNameOf<Name extends NavigatorName> = keyof RouteTable[Name]['routes'] & string;
export type RouteName = { [Name in NavigatorName]: RouteNameOf<Name> }[NavigatorName];

/** The parameters that a route accepts. */
export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : Record<string, never>;

type ScreenNameOf<Routes> = {
  [Name in keyof Routes]: Routes[Name] extends { screen: infer Screen } ? Screen : never;
}[keyof Routes];
export type ScreenName = { [Name in NavigatorName]: ScreenNameOf<RouteTable[Name]['routes']> }[NavigatorName];

export type NavigatorConfig = NavigatorDefinition<NavigatorName, ScreenName>;
export type Route = RouteDefinition<NavigatorName, ScreenName>;

/** The route table, from which the app derives its navigators, URLs and headers. */
export const navigators: Readonly<Record<NavigatorName, NavigatorConfig>> = routeTable;

/** Returns all routes with this name. The name can occur in several navigators. */
export const findRoutesByName = (name: string): Route[] =>
  Object.values(navigators).flatMap(({ routes }) => (Object.hasOwn(routes, name) ? [routes[name]!] : []));

export const isRouteName = (name: string): name is RouteName => findRoutesByName(name).length > 0;

/** Returns the names of the parameters in a path, such as "productId" for ":productId". */
export const getPathParameters = (path = '') => [...path.matchAll(/:([^/]+)/g)].map(([, name]) => name!);

/** Returns whether links may set this route parameter. "filters|brandCode" stands for `filters.brandCode`. */
export const canLinkSetParameter = (routeName: string, parameterName: string) =>
  findRoutesByName(routeName).some(
    ({ linkParams = [], path }) =>
      linkParams === 'anything' ||
      linkParams.includes(parameterName) ||
      getPathParameters(path).includes(parameterName),
  );
