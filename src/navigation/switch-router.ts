import {
  BaseRouter,
  type DefaultRouterOptions,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type Router,
  type RouterConfigOptions,
} from '@react-navigation/native';

let count = 0;

/** Holds one route at a time, without a back stack. */
export function SwitchRouter({
  initialRouteName,
}: DefaultRouterOptions): Router<NavigationState, NavigationAction> {
  function only(name: string, params: object | undefined, options: RouterConfigOptions): NavigationState {
    const key = `${name}-${++count}`;
    return {
      stale: false,
      type: 'switch',
      key: `switch-${count}`,
      index: 0,
      routeNames: options.routeNames,
      routes: [{ key, name, params: { ...options.routeParamList[name], ...params } }],
    };
  }

  return {
    type: 'switch',
    getInitialState: (options) => only(initialRouteName ?? options.routeNames[0]!, undefined, options),
    getRehydratedState(state, options) {
      if (state.stale === false) return state as NavigationState;
      const route = state.routes.at(-1)!;
      return only(route.name, route.params, options);
    },
    getStateForRouteNamesChange: (state) => state,
    getStateForRouteFocus: (state) => state,
    getStateForAction(state, action, options) {
      if (action.type !== 'NAVIGATE') return BaseRouter.getStateForAction(state, action as never);
      const { name, params } = action.payload as { name: string; params?: object };
      const [present] = state.routes as [NavigationState<ParamListBase>['routes'][number]];
      if (name !== present.name) return { ...only(name, params, options), key: state.key };
      return params
        ? { ...state, routes: [{ ...present, params: { ...present.params, ...params } }] }
        : state;
    },
    shouldActionChangeFocus: BaseRouter.shouldActionChangeFocus,
  };
}
