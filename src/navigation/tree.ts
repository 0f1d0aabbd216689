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
import { SwitchRouter } from './switch-router';
import { entranceOf, firstOf, getRoutes, identityOf, type Params, standsAlone } from './table';
import { getVisibleTabs } from './tabs/items';

export type Tree = NavigationState;
/** A route's nested state; partial until its navigator has rendered. */
export type Branch = Tree | PartialState<Tree>;
type Node = Branch['routes'][number] & { key?: string; state?: Branch };

/** One route on the path from the root to a screen. */
export interface Step {
  name: string;
  params?: Params;
}

/** "navigate" returns to an open route, "push" opens it again, "reset" makes it the only one of its navigator. */
export type OpenMode = 'navigate' | 'push' | 'reset';

/** Opens the last of the steps, in place of the route with the key `replaced`, and tells whether it could. */
export type OpenSteps = (steps: readonly Step[], way?: OpenMode, replaced?: string) => boolean;

const isComplete = (state: Branch | undefined): state is Tree => state?.stale === false;

const at = (state: Branch): Node => state.routes[state.index ?? state.routes.length - 1]!;

export const backBehaviour = { tabs: 'history', topTabs: 'none' } as const;

function routerOf(navigator: NavigatorName) {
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

/** Two routes of one name are the same place when the parameters of their path are equal. */
const placeOf =
  (name: string) =>
  ({ params }: { params?: Params }) =>
    identityOf(name)
      .map((key) => String(valueAt(params, key)))
      .join('/');

function settingsOf(navigator: NavigatorName, way: OpenMode): RouterConfigOptions {
  const routes = getRoutes(navigator);
  const names = Object.keys(routes);
  const withPlace = way === 'push' ? [] : names.filter((name) => identityOf(name).length);
  return {
    routeNames: names,
    routeParamList: Object.fromEntries(names.map((name) => [name, routes[name]!.params])),
    routeGetIdList: Object.fromEntries(withPlace.map((name) => [name, placeOf(name)])),
  };
}

/** A parameter by its name in URLs, where "filters|brandCode" is nested in `filters`. */
export function valueAt(params: Params | undefined, key: string): unknown {
  const [outer = '', inner] = key.split('|');
  const value = params?.[outer];
  return inner ? (value as Params | undefined)?.[inner] : value;
}

/**
 * The tree with the last step open and focused. The library's routers compute each navigator's state; one
 * that is not open yet gets its initial route beneath the new one, unless that needs parameters.
 */
export function open(
  navigator: NavigatorName,
  state: Branch | undefined,
  [step, ...rest]: readonly Step[],
  way: OpenMode,
): Tree {
  const { name, params } = step!;
  const { kind } = navigators[navigator];
  const isLast = !rest.length;
  const router = routerOf(navigator);
  const settings = settingsOf(navigator, isLast ? way : 'navigate');
  const alone = isLast && way === 'reset' && kind !== 'tabs';

  let next: Tree;
  if (isComplete(state) && !alone) {
    const action =
      isLast && way === 'push' && kind === 'stack'
        ? StackActions.push(name, params)
        : CommonActions.navigate(name, params, {
            merge: !getRoutes(navigator)[name]!.replacesParams,
            pop: true,
          });
    next = (router.getStateForAction(state, action, settings) ?? state) as Tree;
  } else {
    const first = firstOf(navigator);
    const hasBeneath = kind === 'stack' && !alone && name !== first && standsAlone(navigator, first);
    const beneath = hasBeneath ? [{ name: first }] : [];
    next = router.getRehydratedState({ routes: [...beneath, { name, params }] }, settings);
    if (isComplete(state)) next = { ...next, key: state.key };
  }

  const target = at(next);
  const { holds } = getRoutes(navigator)[name]!;
  const within = isLast && way === 'reset' ? undefined : target.state;
  if (!holds || (isLast && within && !params)) return next;
  // The parameters of an earlier visit are not carried over.
  const own = { ...getRoutes(navigator)[name]!.params, ...params };
  const inner = isLast ? [{ name: entranceOf(holds, own), params: own }] : rest;
  const child = open(holds, within, inner, isLast ? 'navigate' : way);
  return {
    ...next,
    routes: next.routes.map((route) => (route.key === target.key ? { ...route, state: child } : route)),
  };
}

interface Place {
  navigator: NavigatorName;
  state: Branch;
  route: Node;
}

/** The routes from the root to the one with the key; without a key, to the one in front. */
export function getRouteChain(root: Branch, key?: string): Place[] {
  function follow(navigator: NavigatorName, state: Branch): Place[] | undefined {
    for (const route of key ? state.routes : [at(state)]) {
      const place = { navigator, state, route };
      const { holds } = getRoutes(navigator)[route.name]!;
      const inner = route.state && holds && follow(holds, route.state);
      if (inner) return [place, ...inner];
      if (key ? route.key === key : !inner) return [place];
    }
  }
  return follow('RootStack', root) ?? [];
}

/**
 * The tree without a covered route. A stack that holds nothing else is removed with it; the focused route and
 * a tab's only route stay.
 */
export function removeRoute(root: Tree, key: string): Tree {
  const inFront = getRouteChain(root).map(({ route }) => route);
  const owner = getRouteChain(root, key).findLast(
    ({ state }) => state.type !== 'stack' || state.routes.length > 1,
  );
  if (owner?.state.type !== 'stack' || inFront.includes(owner.route)) return root;
  const prune = (state: Branch): Branch => {
    const routes = (state.routes as Node[])
      .filter((route) => route !== owner.route)
      .map((route) => (route.state ? { ...route, state: prune(route.state) } : route));
    return { ...state, routes, index: state === owner.state ? routes.length - 1 : state.index } as Branch;
  };
  return prune(root) as Tree;
}

export const activeRoute = (root: Branch) => getRouteChain(root).at(-1)!.route;

/** The open route with that name, whether it is in front or covered. */
export const findOpen = (root: Branch, name: string): Node | undefined =>
  root.routes
    .map((route: Node) => (route.name === name ? route : route.state && findOpen(route.state, name)))
    .find(Boolean);

export const isOpen = (root: Branch, name: string) => findOpen(root, name) !== undefined;

/** The candidates of a lookup: neither closed modals nor hidden tabs. */
function offered(navigator: NavigatorName, state: Branch | undefined): string[] {
  const names = Object.keys(getRoutes(navigator));
  const front = state && at(state).name;
  const { kind, modal } = navigators[navigator];
  if (kind === 'tabs') {
    const shown = getVisibleTabs().map(({ key }): string => key);
    return names.filter((name) => shown.includes(name) || name === front);
  }
  const open = state?.routes.map(({ name }) => name) ?? [];
  return modal ? names.filter((name) => open.includes(name) || name === firstOf(navigator)) : names;
}

const isTabShown = (name: string) => getVisibleTabs().some(({ key }) => key === name);

/** Whether a lookup finds the name here. A hidden tab does not count: another route of its name has a way back. */
function hasRoute(navigator: NavigatorName, state: Branch | undefined, name: string, isInFront: boolean) {
  const route = getRoutes(navigator)[name];
  if (!route || !Object.hasOwn(getRoutes(navigator), name)) return false;
  if (navigators[navigator].kind === 'tabs') return offered(navigator, state).includes(name);
  return !route.isLocal || (isInFront && !isTabShown(name));
}

function search(
  root: Branch | undefined,
  name: string,
  { isInFront, everywhere }: { isInFront: boolean; everywhere: boolean },
): Step[] | undefined {
  let level = [{ navigator: 'RootStack' as NavigatorName, state: root, steps: [] as Step[], isInFront }];
  while (level.length) {
    const found = level.find(
      ({ navigator, state, isInFront }) =>
        hasRoute(navigator, state, name, isInFront) ||
        (everywhere && Object.hasOwn(getRoutes(navigator), name)),
    );
    if (found) return [...found.steps, { name }];

    level = level.flatMap(({ navigator, state, steps, isInFront }) => {
      const front = state && at(state).name;
      const names = everywhere ? Object.keys(getRoutes(navigator)) : offered(navigator, state);
      const frontFirst = [...names].sort((one, other) => Number(other === front) - Number(one === front));
      return frontFirst.flatMap((through) => {
        const { holds, isLocal } = getRoutes(navigator)[through]!;
        if (!holds || (isLocal && !isInFront)) return [];
        const route: Node | undefined = state?.routes.findLast((one) => one.name === through);
        return {
          navigator: holds,
          state: route?.state,
          steps: [...steps, { name: through }],
          isInFront: isInFront && (isLocal || through === front),
        };
      });
    });
  }
}

/**
 * The steps to a route by its bare name. It searches the navigator of the route with the key, then the
 * enclosing ones, then level by level from the root, focused branches first and hidden ones last. A link from outside
 * never opens a route that is local to the present stack.
 */
export function stepsToName(
  root: Branch | undefined,
  name: string,
  from?: string,
  isFromOutside = false,
): Step[] | undefined {
  const isInFront = !isFromOutside;
  const own = root && from ? getRouteChain(root, from) : [];
  // A caller that has closed meanwhile navigates from the focused route.
  const around = own.length || !root ? own : getRouteChain(root);
  const depth = around.findLastIndex(({ navigator, state }) => hasRoute(navigator, state, name, isInFront));
  if (depth >= 0) return [...around.slice(0, depth).map(({ route }) => ({ name: route.name })), { name }];
  return (
    search(root, name, { isInFront, everywhere: false }) ??
    search(root, name, { isInFront, everywhere: true })
  );
}

/** The definition of the route to which the steps lead. */
export function routeAtEnd(
  [step, ...rest]: readonly Step[],
  navigator: NavigatorName = 'RootStack',
): Route | undefined {
  const route = step && getRoutes(navigator)[step.name];
  return route?.holds && rest.length ? routeAtEnd(rest, route.holds) : route;
}

/** The same steps, with parameters for the last one. */
export function withParams(steps: readonly Step[], params: Params | undefined): Step[] {
  return [...steps.slice(0, -1), { name: steps.at(-1)!.name, params }];
}

/** The tree at each position of the back stack; the last one is the current tree. */
export function placesBack(state: Branch): Branch[] {
  const last = state.index ?? state.routes.length - 1;
  const visited = state.type === 'stack' ? state.routes.slice(0, last + 1) : visitedTabs(state);
  return visited.flatMap((route: Node) => {
    const within = (inner?: Branch) => ({
      ...state,
      index: state.routes.findIndex(({ key }) => key === route.key),
      routes: state.routes.map((one) => (one.key === route.key ? { ...one, state: inner } : one)),
    });
    return (route.state ? placesBack(route.state).map(within) : [within()]) as Branch[];
  });
}

/** How many steps back the application can make. */
export const stepsBack = (root: Branch) => placesBack(root).length - 1;

/** In the order in which they were last focused. */
function visitedTabs(state: Branch): Node[] {
  const history = state.history as { key: string }[] | undefined;
  const tabs = history?.flatMap(
    ({ key }) => (state.routes as Node[]).find((route) => route.key === key) ?? [],
  );
  return tabs?.length ? tabs : [at(state)];
}

/** The action that closes a route, or the nearest enclosing route that can be closed. */
export function actionToClose(root: Branch, key?: string): NavigationAction | undefined {
  for (const { state, route } of getRouteChain(root, key).reverse()) {
    if (!isComplete(state)) continue;
    if (state.type === 'stack' && state.routes.indexOf(route as never) > 0) {
      return { ...StackActions.pop(), source: route.key, target: state.key };
    }
    const canLeaveTab = state.type === 'tab' && (state.history?.length ?? 0) > 1;
    if (canLeaveTab && at(state) === route) return { ...CommonActions.goBack(), target: state.key };
  }
}
