import {
  getPathParameters,
  type NavigatorName,
  navigators,
  type Route,
  type RouteParams,
} from '@/core/routes';
import { decodeUrlSafely } from '@/helpers/url';
import { convertPipeToNestedParams, type LinkParams } from '@/services/linking/deep-links';
import { protectedParams, toLink } from '@/services/linking/links';
import { getRoutes } from './route-table';
import { getVisibleTabs } from './tabs/items';
import {
  type Branch,
  findOpenRoute,
  getParam,
  getRouteChain,
  openRoute,
  type Step,
  setLastStepParams,
  stepsToName,
} from './tree';

const splitPath = (path: string) => path.split('/').filter(Boolean);

/** Matches a route's path against the start of a URL. Returns the path parameters and the rest of the URL. */
function matchPath(
  path: string,
  urlSegments: string[],
): { pathParams: LinkParams; rest: string[] } | undefined {
  const pathSegments = splitPath(path);
  const pathParams: LinkParams = {};
  for (const [index, pathSegment] of pathSegments.entries()) {
    const urlSegment = urlSegments[index];
    if (urlSegment === undefined || (!pathSegment.startsWith(':') && pathSegment !== urlSegment)) return;
    if (pathSegment.startsWith(':')) pathParams[pathSegment.slice(1)] = decodeUrlSafely(urlSegment);
  }
  return { pathParams, rest: urlSegments.slice(pathSegments.length) };
}

interface RouteMatch {
  steps: Step[];
  pathParams: LinkParams;
}

/** Finds every sequence of nested routes whose combined paths match a URL. */
function findMatches(navigator: NavigatorName, urlSegments: string[]): RouteMatch[] {
  return Object.entries(getRoutes(navigator)).flatMap(([name, { holds, path }]) => {
    const match = path === undefined || path.startsWith('/') ? undefined : matchPath(path, urlSegments);
    if (!match) return [];
    const exactMatches =
      path && !match.rest.length ? [{ steps: [{ name }], pathParams: match.pathParams }] : [];
    const nestedMatches = holds ? findMatches(holds, match.rest) : [];
    return [
      ...exactMatches,
      ...nestedMatches.map(({ steps, pathParams }) => ({
        steps: [{ name }, ...steps],
        pathParams: { ...match.pathParams, ...pathParams },
      })),
    ];
  });
}

const routesWithAbsolutePath = Object.values(navigators).flatMap(({ routes }) =>
  Object.entries(routes).flatMap(([name, { path }]) => (path?.startsWith('/') ? [{ name, path }] : [])),
);

/**
 * Finds the steps to the screen with the given URL. Prefers literal paths to paths with parameters, and
 * visible tabs to hidden ones.
 */
export function findStepsToUrl(root: Branch | undefined, path: string): Step[] | undefined {
  const urlSegments = splitPath(path);
  const visibleTabs = getVisibleTabs().map(({ key }): string => key);
  const getRank = ({ steps, pathParams }: RouteMatch) => {
    const tab = steps[steps.findIndex(({ name }) => name === 'Main') + 1]?.name;
    const isInHiddenTab =
      tab !== undefined && Object.hasOwn(getRoutes('MainStack'), tab) && !visibleTabs.includes(tab);
    return Object.keys(pathParams).length + (isInHiddenTab ? 0.5 : 0);
  };
  const absoluteMatches = routesWithAbsolutePath.flatMap(({ name, path }) => {
    const match = matchPath(path, urlSegments);
    const steps = match && !match.rest.length && stepsToName(root, name, undefined, true);
    return steps ? [{ steps, pathParams: match.pathParams }] : [];
  });
  const [bestMatch] = [...findMatches('RootStack', urlSegments), ...absoluteMatches].sort(
    (first, second) => getRank(first) - getRank(second),
  );
  return bestMatch && setLastStepParams(bestMatch.steps, convertPipeToNestedParams(bestMatch.pathParams));
}

const isSerializable = (value: unknown): value is string | number =>
  (typeof value === 'string' && value !== '') || typeof value === 'number';

function buildPath(path: string, params: LinkParams | undefined) {
  const hasMissingParams = getPathParameters(path).some((name) => !isSerializable(getParam(params, name)));
  if (hasMissingParams) return;
  return path.replace(/:([^/]+)/g, (_, name: string) => encodeURIComponent(String(getParam(params, name))));
}

/** Returns the route parameters that belong in the URL's query and can be serialised. */
function getQueryParams({ linkParams = [] }: Route, params: LinkParams | undefined): LinkParams {
  const keys = linkParams === 'anything' ? Object.keys(params ?? {}) : linkParams;
  return Object.fromEntries(
    keys
      .filter((key) => !protectedParams.includes(key) && isSerializable(getParam(params, key)))
      .map((key) => [key, getParam(params, key)]),
  );
}

/** Returns the URL of the focused screen or, if it has none, of the screen below. */
export function getUrl(root: Branch): string {
  // Keep the URL of the requested page while a guest signs in.
  const signInParams = findOpenRoute(root, 'LoginRegisterModal')?.params;
  const attemptedLink = (signInParams as RouteParams['LoginRegisterModal'])?.attemptedPathAndParams;
  if (attemptedLink?.path) return `/${toLink(attemptedLink.path, attemptedLink.params)}`;
  // Keep the URL of a product list while the customer selects an order method. After a reload, the app asks
  // for the order method again and then opens the list.
  const orderMethodParams = getRouteChain(root).find(({ route }) => route.name === 'OrderMethodModal')?.route
    .params;
  const awaitedSteps = (orderMethodParams as { awaitedSteps?: Step[] } | undefined)?.awaitedSteps;
  const tree = awaitedSteps ? openRoute('RootStack', root, awaitedSteps, 'navigate') : root;

  for (const { navigator, route } of getRouteChain(root)) {
    const { reloadPath } = getRoutes(navigator)[route.name]!;
    const url = reloadPath && buildPath(reloadPath, route.params as LinkParams);
    if (url) return url;
  }

  // Returns undefined to use the enclosing route's URL, or null to use the URL of the screen below.
  function getNestedUrl(
    navigator: NavigatorName,
    state: Branch,
    parentPath: string,
  ): string | undefined | null {
    const lastIndex = state.index ?? state.routes.length - 1;
    const firstIndex = state.type === 'stack' ? 0 : lastIndex;
    for (const { name, params, state: nestedState } of state.routes
      .slice(firstIndex, lastIndex + 1)
      .reverse()) {
      const route = getRoutes(navigator)[name]!;
      const ownPath = route.path === undefined ? undefined : buildPath(route.path, params as LinkParams);
      if (ownPath === undefined) continue;
      const fullPath = ownPath.startsWith('/')
        ? ownPath.slice(1)
        : [parentPath, ownPath].filter(Boolean).join('/');
      const nestedUrl = route.holds && nestedState && getNestedUrl(route.holds, nestedState, fullPath);
      if (nestedUrl !== null)
        return nestedUrl || toLink(fullPath, getQueryParams(route, params as LinkParams));
    }
    return getRoutes(navigator)[state.routes[firstIndex]!.name]!.path ? null : undefined;
  }
  return `/${getNestedUrl('RootStack', tree, '') ?? ''}`.replaceAll('%7C', '|');
}
