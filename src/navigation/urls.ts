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
  type ChainEntry,
  getBackStack,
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

/** Fills in the path's parameters. Returns undefined if one of them is missing. */
function buildPath(path: string | undefined, params: LinkParams | undefined) {
  if (getPathParameters(path).some((name) => !isSerializable(getParam(params, name)))) return;
  return path?.replace(/:([^/]+)/g, (_, name: string) => encodeURIComponent(String(getParam(params, name))));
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

/** Returns the URL of the page that a reload opens instead of the given route, if there is one. */
function findReloadUrl(root: Branch, { navigator, route: { name, params } }: ChainEntry) {
  // After a reload, the app asks guests to sign in again and then opens the requested page.
  if (name === 'LoginRegisterModal') {
    const page = (params as RouteParams['LoginRegisterModal'])?.attemptedPathAndParams;
    return page?.path && `/${toLink(page.path, page.params)}`;
  }
  // After a reload, the app asks for the order method again and then opens the product list.
  if (name === 'OrderMethodModal') {
    const awaitedSteps = (params as { awaitedSteps?: Step[] } | undefined)?.awaitedSteps;
    return awaitedSteps && findUrl(openRoute('RootStack', root, awaitedSteps, 'navigate'));
  }
  return buildPath(getRoutes(navigator)[name]!.reloadPath, params as LinkParams);
}

/** Returns the URL of the focused screen, or undefined if the screen has none. */
function findUrl(root: Branch): string | undefined {
  const chain = getRouteChain(root);
  const reloadUrl = chain.map((entry) => findReloadUrl(root, entry)).find(Boolean);
  if (reloadUrl) return reloadUrl;

  let fullPath = '';
  let query: LinkParams = {};
  for (const { navigator, state, route } of chain) {
    const definition = getRoutes(navigator)[route.name]!;
    // Tabs and the first screen of a stack use the URL of the enclosing route if they have no path.
    const canUseParentUrl = state.type !== 'stack' || route === state.routes[0];
    if (definition.path === undefined && canUseParentUrl) continue;
    const path = buildPath(definition.path, route.params as LinkParams);
    if (path === undefined) return undefined;
    fullPath = path.startsWith('/') ? path.slice(1) : [fullPath, path].filter(Boolean).join('/');
    query = getQueryParams(definition, route.params as LinkParams);
  }
  return `/${toLink(fullPath, query)}`.replaceAll('%7C', '|');
}

/**
 * Returns the URLs of the back stack. The current screen comes last. A screen without its own URL has the URL
 * of the screen below.
 */
export function getUrls(root: Branch): string[] {
  const urls: string[] = [];
  for (const tree of getBackStack(root)) urls.push(findUrl(tree) ?? urls.at(-1) ?? '/');
  return urls;
}
