/*
 * Implements a React Navigation router whose state holds a single route at index 0. Initial,
 * restored and newly navigated states all come from `createState`, while actions other than
 * `NAVIGATE` go to the library's `BaseRouter`.
 */
import {
  BaseRouter,
  type DefaultRouterOptions,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type Router,
  type RouterConfigOptions,
} from '@react-navigation/native';

/**
 * Shared by all switch routers, so that two of them never generate the same key.
 */
let lastId = 0;

/** Creates a router that keeps only one route at a time and has no back stack. */
export function SwitchRouter({
  initialRouteName,
}: DefaultRouterOptions): Router<NavigationState, NavigationAction> {
  function createState(
    name: string,
    params: object | undefined,
    options: RouterConfigOptions,
  ): NavigationState {
    const key = `${name}-${++lastId}`;
    return {
      stale: false,
      type: 'switch',
      key: `switch-${lastId}`,
      index: 0,
      routeNames: options.routeNames,
      routes: [{ key, name, params: { ...options.routeParamList[name], ...params } }],
    };
  }

  return {
    type: 'switch',
    getInitialState: (options) => createState(initialRouteName ?? options.routeNames[0]!, undefined, options),
    getRehydratedState(state, options) {
      if (state.stale === false) return state as NavigationState;
      // A partial state may list several routes, of which only the last one survives.
      const route = state.routes.at(-1)!;
      return createState(route.name, route.params, options);
    },
    getStateForRouteNamesChange: (state) => state,
    getStateForRouteFocus: (state) => state,
    getStateForAction(state, action, options) {
      if (action.type !== 'NAVIGATE') return BaseRouter.getStateForAction(state, action as never);
      const { name, params } = action.payload as { name: string; params?: object };
      const [currentRoute] = state.routes as [NavigationState<ParamListBase>['routes'][number]];
      // The new route gets a new key, but the navigator keeps its own, so actions that target it
      // by key still match.
      if (name !== currentRoute.name) return { ...createState(name, params, options), key: state.key };
      // Keeps the route's key and merges the parameters: `{ a: 1 }` opened with `{ a: 2, b: 3 }`
      // becomes `{ a: 2, b: 3 }`.
      return params
        ? { ...state, routes: [{ ...currentRoute, params: { ...currentRoute.params, ...params } }] }
        : state;
    },
    shouldActionChangeFocus: BaseRouter.shouldActionChangeFocus,
  };
}
