import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
} from '@react-navigation/native';
import { stateStore } from '@/core/store';
import { connectivity } from '@/platform/connectivity';
import type { ConnectionState } from '@/platform/connectivity/types';
import { orderMethodNavigationBlock } from './order-method-block';
import {
  type Branch,
  createCloseAction,
  findTargetRoute,
  getRouteChain,
  isRouteOpen,
  type OpenSteps,
  openRoute,
  removeRoute,
  type Tree,
} from './tree';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Adds the state of navigators whose code has not loaded yet, because the rendered tree doesn't contain it.
 */
function addUnloadedState(renderedTree: Tree, requestedState: Branch | undefined): Tree {
  const routes = renderedTree.routes.map((route) => {
    const state = requestedState?.routes.find(({ key }) => key === route.key)?.state;
    return { ...route, state: route.state ? addUnloadedState(route.state as Tree, state) : state };
  });
  return { ...renderedTree, routes };
}

/** Returns the whole navigation tree, including navigators whose code has not loaded yet. */
export function getTree(): Tree | undefined {
  const renderedTree = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return renderedTree && addUnloadedState(renderedTree, navigationRef.getState());
}

const isAppReady = () => stateStore.getState().app.ready;

let addPendingRoutes: ((tree: Tree) => Tree) | undefined;

/** Registers a function that adds routes below the next screen that opens. */
export const addRoutesBelowNextScreen = (addRoutes: (tree: Tree) => Tree) => {
  addPendingRoutes = addRoutes;
};

const dispatchSteps: OpenSteps = (steps, mode = 'navigate', replacedKey) => {
  const tree = getTree();
  // Don't open `App` before the app has finished loading.
  if (!tree || (!isAppReady() && steps.some(({ name }) => name === 'App'))) return false;
  const baseTree = (isAppReady() && addPendingRoutes?.(tree)) || tree;
  if (isAppReady()) addPendingRoutes = undefined;
  const nextTree = openRoute('RootStack', baseTree, steps, mode);
  navigationRef.dispatch({
    ...CommonActions.reset(replacedKey ? removeRoute(nextTree, replacedKey) : nextTree),
    target: tree.key,
  });
  return true;
};

/** Wraps `openSteps` so that most routes open the offline screen instead while the device is offline. */
export function networkConnectionNavigationBlock(openSteps: OpenSteps): OpenSteps {
  let isConnected: ConnectionState = null;
  const handleConnectivityChange = (state: ConnectionState) => {
    isConnected = state;
  };
  connectivity.query().then(handleConnectivityChange, () => {});
  connectivity.onChange(handleConnectivityChange);

  return (steps, mode, replacedKey) => {
    const tree = getTree();
    // Don't block the loading screen. It checks the connection itself and continues when the device is online
    // again.
    const isAllowedOffline =
      steps.at(-1)?.name === 'AppLoading' || findTargetRoute(steps)?.isAvailableOffline;
    if (isConnected !== false || !tree || !isAppReady() || isAllowedOffline)
      return openSteps(steps, mode, replacedKey);
    // Return false for a dialog, so that its caller doesn't wait for the customer's answer.
    const isDialog = steps.at(-1)?.name === 'ModalDialog';
    if (isRouteOpen(tree, 'NetworkConnectionModal')) return !isDialog;
    const isAppOpen = getRouteChain(tree).some(({ route }) => route.name === 'App');
    const offlineStep = { name: 'NetworkConnectionModal', params: { requireReload: false } };
    return (
      openSteps(isAppOpen ? [{ name: 'MainApp' }, { name: 'App' }, offlineStep] : [offlineStep]) && !isDialog
    );
  };
}

export const go = networkConnectionNavigationBlock(orderMethodNavigationBlock(dispatchSteps));

/**
 * Goes back from the route with the given key or, by default, from the focused route. Returns false if there
 * is nothing to go back to.
 */
export function goBack(key?: string): boolean {
  const tree = getTree();
  const action: NavigationAction | undefined = tree && createCloseAction(tree, key);
  if (action) navigationRef.dispatch(action);
  return action !== undefined;
}
