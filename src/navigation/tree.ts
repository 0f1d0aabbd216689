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
  getIdentityParams,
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
 * "navigate" returns to an open route, "push" opens it again, and "reset" removes all other routes of its
 * navigator.
 */
export type OpenMode = 'navigate' | 'push' | 'reset';

/**
 * Opens the route of the last step. Also removes the route with the key `replacedKey`, if given. Returns
 * whether it succeeded.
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
 * Creates the `getId` function of a route. Routes with the same name are the same route if their path
 * parameters are equal.
 */
const createGetId =
  (name: string) =>
  ({ params }: { params?: Params }) =>
    getIdentityParams(name)
      .map((key) => String(getParam(params, key)))
      .join('/');

function createRouterConfig(navigator: NavigatorName, mode: OpenMode): RouterConfigOptions {
  const routes = getRoutes(navigator);
  const names = Object.keys(routes);
  const namesWithId = mode === 'push' ? [] : names.filter((name) => getIdentityParams(name).length);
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
 * Returns the tree with the last step open and focused. The library's routers compute the state of each
 * navigator. A stack that isn't open yet also gets its initial route below the new one, unless the initial
 * route requires parameters.
 */
export function open(
  navigator: NavigatorName,
  state: Branch | undefined,
  [step, ...rest]: readonly Step[],
  mode: OpenMode,
): Tree {
  const { name, params } = step!;
  const { kind } = navigators[navigator];
  const isLast = !rest.length;
  const router = createRouter(navigator);
  const routerConfig = createRouterConfig(navigator, isLast ? mode : 'navigate');
  const isOnlyRoute = isLast && mode === 'reset' && kind !== 'tabs';

  let nextState: Tree;
  if (isComplete(state) && !isOnlyRoute) {
    const action =
      isLast && mode === 'push' && kind === 'stack'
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

  const target = getFocusedChild(nextState);
  const { holds } = getRoutes(navigator)[name]!;
  const nestedState = isLast && mode === 'reset' ? undefined : target.state;
  if (!holds || (isLast && nestedState && !params)) return nextState;
  // Use only the defaults and the new parameters, not those of an earlier visit.
  const childParams = { ...getRoutes(navigator)[name]!.params, ...params };
  const childSteps = isLast ? [{ name: getEntryRoute(holds, childParams), params: childParams }] : rest;
  const childState = open(holds, nestedState, childSteps, isLast ? 'navigate' : mode);
  return {
    ...nextState,
    routes: nextState.routes.map((route) =>
      route.key === target.key ? { ...route, state: childState } : route,
    ),
  };
}

interface ChainEntry {
  navigator: NavigatorName;
  state: Branch;
  route: RouteNode;
}

/** Returns the routes from the root to the route with the given key or, by default, to the focused one. */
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
 * Removes a covered route from the tree, together with its stack if that contains no other routes. The
 * focused route and the only route of a tab are never removed.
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

export const isOpen = (root: Branch, name: string) => findOpenRoute(root, name) !== undefined;

/** Returns the routes that a search by name considers. These exclude closed modals and hidden tabs. */
function getCandidateNames(navigator: NavigatorName, state: Branch | undefined): string[] {
  const names = Object.keys(getRoutes(navigator));
  const focusedName = state && getFocusedChild(state).name;
  const { kind, modal } = navigators[navigator];
  if (kind === 'tabs') {
    const visibleNames = getVisibleTabs().map(({ key }): string => key);
    return names.filter((name) => visibleNames.includes(name) || name === focusedName);
  }
  const openNames = state?.routes.map(({ name }) => name) ?? [];
  return modal ? names.filter((name) => openNames.includes(name) || name === firstOf(navigator)) : names;
}

const isTabVisible = (name: string) => getVisibleTabs().some(({ key }) => key === name);

/**
 * Returns whether a search by name finds the route in this navigator. Skips hidden tabs in favour of another
 * route with the same name, from which the customer can go back.
 */
function hasRoute(navigator: NavigatorName, state: Branch | undefined, name: string, isInFront: boolean) {
  const route = getRoutes(navigator)[name];
  if (!route || !Object.hasOwn(getRoutes(navigator), name)) return false;
  if (navigators[navigator].kind === 'tabs') return getCandidateNames(navigator, state).includes(name);
  return !route.isLocal || (isInFront && !isTabVisible(name));
}

function searchFromRoot(
  root: Branch | undefined,
  name: string,
  { isInFront, includeHidden }: { isInFront: boolean; includeHidden: boolean },
): Step[] | undefined {
  let level = [{ navigator: 'RootStack' as NavigatorName, state: root, steps: [] as Step[], isInFront }];
  while (level.length) {
    const match = level.find(
      ({ navigator, state, isInFront }) =>
        hasRoute(navigator, state, name, isInFront) ||
        (includeHidden && Object.hasOwn(getRoutes(navigator), name)),
    );
    if (match) return [...match.steps, { name }];

    level = level.flatMap(({ navigator, state, steps, isInFront }) => {
      const focusedName = state && getFocusedChild(state).name;
      const names = includeHidden ? Object.keys(getRoutes(navigator)) : getCandidateNames(navigator, state);
      const frontFirst = [...names].sort(
        (first, second) => Number(second === focusedName) - Number(first === focusedName),
      );
      return frontFirst.flatMap((routeName) => {
        const { holds, isLocal } = getRoutes(navigator)[routeName]!;
        if (!holds || (isLocal && !isInFront)) return [];
        const route: RouteNode | undefined = state?.routes.findLast((child) => child.name === routeName);
        return {
          navigator: holds,
          state: route?.state,
          steps: [...steps, { name: routeName }],
          isInFront: isInFront && (isLocal || routeName === focusedName),
        };
      });
    });
  }
}

/**
 * Finds the steps to a route by its name. Searches the navigator of the route with the key `fromKey` first,
 * then the enclosing navigators, and then the whole tree from the root, with focused branches first and
 * hidden ones last. A link from outside never opens a route that is local to the current stack.
 */
export function stepsToName(
  root: Branch | undefined,
  name: string,
  fromKey?: string,
  isFromOutside = false,
): Step[] | undefined {
  const isInFront = !isFromOutside;
  const callerChain = root && fromKey ? getRouteChain(root, fromKey) : [];
  // If the calling screen has already closed, search from the focused route.
  const chain = callerChain.length || !root ? callerChain : getRouteChain(root);
  const depth = chain.findLastIndex(({ navigator, state }) => hasRoute(navigator, state, name, isInFront));
  if (depth >= 0) return [...chain.slice(0, depth).map(({ route }) => ({ name: route.name })), { name }];
  return (
    searchFromRoot(root, name, { isInFront, includeHidden: false }) ??
    searchFromRoot(root, name, { isInFront, includeHidden: true })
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

/** Returns the steps with the given parameters on the last one. */
export function setLastStepParams(steps: readonly Step[], params: Params | undefined): Step[] {
  return [...steps.slice(0, -1), { name: steps.at(-1)!.name, params }];
}

/** Returns the tree at every position of the back stack. The current tree comes last. */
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

/** Creates the action that closes a route or, if it can't be closed, the nearest enclosing route. */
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
