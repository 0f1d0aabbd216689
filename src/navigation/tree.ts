import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  type Router,
  type RouterConfigOptions,
  StackActions,
  StackRouter,
  TabRouter,
} from '@react-navigation/native';
import { type NavigatorName, navigators, type Route } from '@/core/routes';
import {
  canOpenWithoutParams,
  firstOf,
  getEntryRoute,
  getIdentityParamNames,
  getRoutes,
  type Params,
} from './route-table';
import { SwitchRouter } from './switch-router';
import { getVisibleTabs } from './tabs/items';

export type Tree = NavigationState;
/** The state of a nested navigator. It is partial until the navigator has rendered. */
export type Branch = Tree | PartialState<Tree>;
type RouteNode = Branch['routes'][number] & { key?: string; state?: Branch };

/** One route on the path from the root to a screen. */
export interface Step {
  name: string;
  params?: Params;
}

/**
 * "navigate" returns to an open route, "push" opens the route a second time, and "reset" removes all other
 * routes from its navigator.
 */
export type OpenMode = 'navigate' | 'push' | 'reset';

/**
 * Opens the route that the steps lead to, and removes the route with the key `replacedKey`, if given. Returns
 * whether the route was opened.
 */
export type OpenSteps = (steps: readonly Step[], mode?: OpenMode, replacedKey?: string) => boolean;

const isComplete = (state: Branch | undefined): state is Tree => state?.stale === false;

const getFocusedChild = (state: Branch): RouteNode => state.routes[state.index ?? state.routes.length - 1]!;

export const backBehaviour = { tabs: 'history', topTabs: 'none' } as const;

function createRouter(navigator: NavigatorName) {
  const { kind } = navigators[navigator];
  const options = { initialRouteName: firstOf(navigator) };
  const router =
    kind === 'stack'
      ? StackRouter(options)
      : kind === 'switch'
        ? SwitchRouter(options)
        : TabRouter({ ...options, backBehavior: backBehaviour[kind] });
  return router as unknown as Router<Tree, NavigationAction>;
}

/**
 * Creates a route's `getId` function. Two routes with the same name count as the same route if their path
 * parameters match.
 */
const createGetId =
  (name: string) =>
  ({ params }: { params?: Params }) =>
    getIdentityParamNames(name)
      .map((key) => String(getParam(params, key)))
      .join('/');

function createRouterConfig(navigator: NavigatorName, mode: OpenMode): RouterConfigOptions {
  const routes = getRoutes(navigator);
  const names = Object.keys(routes);
  const namesWithId = mode === 'push' ? [] : names.filter((name) => getIdentityParamNames(name).length);
  return {
    routeNames: names,
    routeParamList: Object.fromEntries(names.map((name) => [name, routes[name]!.params])),
    routeGetIdList: Object.fromEntries(namesWithId.map((name) => [name, createGetId(name)])),
  };
}

/**
 * Returns a parameter by its name in URLs. For example, "filters|brandCode" stands for `brandCode` inside
 * `filters`.
 */
export function getParam(params: Params | undefined, key: string): unknown {
  const [outer = '', inner] = key.split('|');
  const value = params?.[outer];
  return inner ? (value as Params | undefined)?.[inner] : value;
}

/**
 * Opens the route that the steps lead to, and returns the navigator's new state, which React Navigation's
 * routers compute. If a stack isn't open yet, its initial route is added below the new route, unless the
 * initial route requires parameters.
 */
export function openRoute(
  navigator: NavigatorName,
  state: Branch | undefined,
  [step, ...rest]: readonly Step[],
  mode: OpenMode,
): Tree {
  const { name, params } = step!;
  const { kind } = navigators[navigator];
  const isLastStep = !rest.length;
  const router = createRouter(navigator);
  const routerConfig = createRouterConfig(navigator, isLastStep ? mode : 'navigate');
  const isOnlyRoute = isLastStep && mode === 'reset' && kind !== 'tabs';

  let nextState: Tree;
  if (isComplete(state) && !isOnlyRoute) {
    const action =
      isLastStep && mode === 'push' && kind === 'stack'
        ? StackActions.push(name, params)
        : CommonActions.navigate(name, params, {
            merge: !getRoutes(navigator)[name]!.replacesParams,
            pop: true,
          });
    nextState = (router.getStateForAction(state, action, routerConfig) ?? state) as Tree;
  } else {
    const initialRoute = firstOf(navigator);
    const hasRouteBelow =
      kind === 'stack' &&
      !isOnlyRoute &&
      name !== initialRoute &&
      canOpenWithoutParams(navigator, initialRoute);
    const routesBelow = hasRouteBelow ? [{ name: initialRoute }] : [];
    nextState = router.getRehydratedState({ routes: [...routesBelow, { name, params }] }, routerConfig);
    if (isComplete(state)) nextState = { ...nextState, key: state.key };
  }

  const targetRoute = getFocusedChild(nextState);
  const { holds } = getRoutes(navigator)[name]!;
  const nestedState = isLastStep && mode === 'reset' ? undefined : targetRoute.state;
  if (!holds || (isLastStep && nestedState && !params)) return nextState;
  // Use only the default parameters and the new ones, not those from an earlier visit.
  const childParams = { ...getRoutes(navigator)[name]!.params, ...params };
  const childSteps = isLastStep ? [{ name: getEntryRoute(holds, childParams), params: childParams }] : rest;
  const childState = openRoute(holds, nestedState, childSteps, isLastStep ? 'navigate' : mode);
  return {
    ...nextState,
    routes: nextState.routes.map((route) =>
      route.key === targetRoute.key ? { ...route, state: childState } : route,
    ),
  };
}

export interface ChainEntry {
  navigator: NavigatorName;
  state: Branch;
  route: RouteNode;
}

/** Returns the routes from the root to the route with the given key or, by default, to the focused route. */
export function getRouteChain(root: Branch, key?: string): ChainEntry[] {
  function findChain(navigator: NavigatorName, state: Branch): ChainEntry[] | undefined {
    for (const route of key ? state.routes : [getFocusedChild(state)]) {
      const entry = { navigator, state, route };
      const { holds } = getRoutes(navigator)[route.name]!;
      const nestedEntries = route.state && holds && findChain(holds, route.state);
      if (nestedEntries) return [entry, ...nestedEntries];
      if (key ? route.key === key : !nestedEntries) return [entry];
    }
  }
  return findChain('RootStack', root) ?? [];
}

/**
 * Removes a covered route from the tree, together with its stack if the stack contains no other routes. Never
 * removes the focused route or the only route of a tab.
 */
export function removeRoute(root: Tree, key: string): Tree {
  const focusedRoutes = getRouteChain(root).map(({ route }) => route);
  const entryToRemove = getRouteChain(root, key).findLast(
    ({ state }) => state.type !== 'stack' || state.routes.length > 1,
  );
  if (entryToRemove?.state.type !== 'stack' || focusedRoutes.includes(entryToRemove.route)) return root;
  const prune = (state: Branch): Branch => {
    const routes = (state.routes as RouteNode[])
      .filter((route) => route !== entryToRemove.route)
      .map((route) => (route.state ? { ...route, state: prune(route.state) } : route));
    return {
      ...state,
      routes,
      index: state === entryToRemove.state ? routes.length - 1 : state.index,
    } as Branch;
  };
  return prune(root) as Tree;
}

export const getFocusedRoute = (root: Branch) => getRouteChain(root).at(-1)!.route;

/** Finds an open route by its name, even if another route covers it. */
export const findOpenRoute = (root: Branch, name: string): RouteNode | undefined =>
  root.routes
    .map((route: RouteNode) =>
      route.name === name ? route : route.state && findOpenRoute(route.state, name),
    )
    .find(Boolean);

export const isRouteOpen = (root: Branch, name: string) => findOpenRoute(root, name) !== undefined;

/** Returns the names of a navigator's routes, except closed modals and hidden tabs. */
function getSearchableRouteNames(navigator: NavigatorName, state: Branch | undefined): string[] {
  const names = Object.keys(getRoutes(navigator));
  const focusedName = state && getFocusedChild(state).name;
  const { kind, modal } = navigators[navigator];
  if (kind === 'tabs') {
    const visibleTabNames = getVisibleTabs().map(({ key }): string => key);
    return names.filter((name) => visibleTabNames.includes(name) || name === focusedName);
  }
  const openRouteNames = state?.routes.map(({ name }) => name) ?? [];
  return modal ? names.filter((name) => openRouteNames.includes(name) || name === firstOf(navigator)) : names;
}

const isTabVisible = (name: string) => getVisibleTabs().some(({ key }) => key === name);

/**
 * Returns whether a search by name can use this navigator's route. If a hidden tab and a route of the current
 * stack have the same name, the search uses the stack's route, because customers can go back from it.
 */
function canFindRoute(
  navigator: NavigatorName,
  state: Branch | undefined,
  name: string,
  canUseLocalRoutes: boolean,
) {
  const route = getRoutes(navigator)[name];
  if (!route || !Object.hasOwn(getRoutes(navigator), name)) return false;
  if (navigators[navigator].kind === 'tabs') return getSearchableRouteNames(navigator, state).includes(name);
  return !route.isLocal || (canUseLocalRoutes && !isTabVisible(name));
}

function searchFromRoot(
  root: Branch | undefined,
  name: string,
  { canUseLocalRoutes, includeHidden }: { canUseLocalRoutes: boolean; includeHidden: boolean },
): Step[] | undefined {
  let level = [
    { navigator: 'RootStack' as NavigatorName, state: root, steps: [] as Step[], canUseLocalRoutes },
  ];
  while (level.length) {
    const match = level.find(
      ({ navigator, state, canUseLocalRoutes }) =>
        canFindRoute(navigator, state, name, canUseLocalRoutes) ||
        (includeHidden && Object.hasOwn(getRoutes(navigator), name)),
    );
    if (match) return [...match.steps, { name }];

    level = level.flatMap(({ navigator, state, steps, canUseLocalRoutes }) => {
      const focusedName = state && getFocusedChild(state).name;
      const names = includeHidden
        ? Object.keys(getRoutes(navigator))
        : getSearchableRouteNames(navigator, state);
      const sortedNames = [...names].sort(
        (first, second) => Number(second === focusedName) - Number(first === focusedName),
      );
      return sortedNames.flatMap((routeName) => {
        const { holds, isLocal } = getRoutes(navigator)[routeName]!;
        if (!holds || (isLocal && !canUseLocalRoutes)) return [];
        const route: RouteNode | undefined = state?.routes.findLast((child) => child.name === routeName);
        return {
          navigator: holds,
          state: route?.state,
          steps: [...steps, { name: routeName }],
          canUseLocalRoutes: canUseLocalRoutes && (isLocal || routeName === focusedName),
        };
      });
    });
  }
}

/**
 * Finds the steps to the route with the given name. If `isFromOutside` is set, as for links from outside the
 * app, skips routes that only screens of the same stack can open. Searches in this order:
 * - the navigator of the route with the key `fromKey`, and then its enclosing navigators
 * - the whole tree from the root, with the focused routes first
 * - closed modals and hidden tabs
 */
export function stepsToName(
  root: Branch | undefined,
  name: string,
  fromKey?: string,
  isFromOutside = false,
): Step[] | undefined {
  const canUseLocalRoutes = !isFromOutside;
  const callerChain = root && fromKey ? getRouteChain(root, fromKey) : [];
  // If the calling screen has already closed, search from the focused route.
  const chain = callerChain.length || !root ? callerChain : getRouteChain(root);
  const depth = chain.findLastIndex(({ navigator, state }) =>
    canFindRoute(navigator, state, name, canUseLocalRoutes),
  );
  if (depth >= 0) return [...chain.slice(0, depth).map(({ route }) => ({ name: route.name })), { name }];
  return (
    searchFromRoot(root, name, { canUseLocalRoutes, includeHidden: false }) ??
    searchFromRoot(root, name, { canUseLocalRoutes, includeHidden: true })
  );
}

/** Returns the definition of the route that the steps lead to. */
export function findTargetRoute(
  [step, ...rest]: readonly Step[],
  navigator: NavigatorName = 'RootStack',
): Route | undefined {
  const route = step && getRoutes(navigator)[step.name];
  return route?.holds && rest.length ? findTargetRoute(rest, route.holds) : route;
}

/** Returns the steps with the given parameters set on the last step. */
export function setLastStepParams(steps: readonly Step[], params: Params | undefined): Step[] {
  return [...steps.slice(0, -1), { name: steps.at(-1)!.name, params }];
}

/** Returns one tree for each entry in the back stack. The current tree comes last. */
export function getBackStack(state: Branch): Branch[] {
  const lastIndex = state.index ?? state.routes.length - 1;
  const visitedRoutes = state.type === 'stack' ? state.routes.slice(0, lastIndex + 1) : getVisitedTabs(state);
  return visitedRoutes.flatMap((route: RouteNode) => {
    const replaceNestedState = (nestedState?: Branch) => ({
      ...state,
      index: state.routes.findIndex(({ key }) => key === route.key),
      routes: state.routes.map((child) =>
        child.key === route.key ? { ...child, state: nestedState } : child,
      ),
    });
    return (
      route.state ? getBackStack(route.state).map(replaceNestedState) : [replaceNestedState()]
    ) as Branch[];
  });
}

/** Returns how many times the customer can go back. */
export const getBackStackDepth = (root: Branch) => getBackStack(root).length - 1;

/** Returns the visited tabs in the order in which they were last focused. */
function getVisitedTabs(state: Branch): RouteNode[] {
  const history = state.history as { key: string }[] | undefined;
  const tabs = history?.flatMap(
    ({ key }) => (state.routes as RouteNode[]).find((route) => route.key === key) ?? [],
  );
  return tabs?.length ? tabs : [getFocusedChild(state)];
}

/** Creates the action that closes a route or, if it can't be closed, the nearest enclosing route that can. */
export function createCloseAction(root: Branch, key?: string): NavigationAction | undefined {
  for (const { state, route } of getRouteChain(root, key).reverse()) {
    if (!isComplete(state)) continue;
    if (state.type === 'stack' && state.routes.indexOf(route as never) > 0) {
      return { ...StackActions.pop(), source: route.key, target: state.key };
    }
    const canLeaveTab = state.type === 'tab' && (state.history?.length ?? 0) > 1;
    if (canLeaveTab && getFocusedChild(state) === route)
      return { ...CommonActions.goBack(), target: state.key };
  }
}
