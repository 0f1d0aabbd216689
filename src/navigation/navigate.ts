import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
} from '@react-navigation/native';
import { stateStore } from '@/core/store';
import { connectivity } from '@/platform/connectivity';
import type { Connected } from '@/platform/connectivity/types';
import { orderMethodNavigationBlock } from './order-method-block';
import {
  type Branch,
  createCloseAction,
  findTargetRoute,
  getRouteChain,
  isOpen,
  type OpenSteps,
  open,
  removeRoute,
  type Tree,
} from './tree';

export const container = createNavigationContainerRef<ParamListBase>();

/** Adds the state of navigators whose code has not loaded yet. The rendered tree doesn't contain it. */
function addUnloadedState(renderedTree: Tree, requestedState: Branch | undefined): Tree {
  const routes = renderedTree.routes.map((route) => {
    const state = requestedState?.routes.find(({ key }) => key === route.key)?.state;
    return { ...route, state: route.state ? addUnloadedState(route.state as Tree, state) : state };
  });
  return { ...renderedTree, routes };
}

/** Returns the whole navigation tree, including navigators whose code has not loaded yet. */
export function getTree(): Tree | undefined {
  const renderedTree = container.isReady() ? container.getRootState() : undefined;
  return renderedTree && addUnloadedState(renderedTree, container.getState());
}

const isAppReady = () => stateStore.getState().app.ready;

let pendingAddRoutes: ((tree: Tree) => Tree) | undefined;

/** Registers a function that adds routes below the next screen that opens. */
export const addRoutesBelowNextScreen = (addRoutes: (tree: Tree) => Tree) => {
  pendingAddRoutes = addRoutes;
};

const dispatchSteps: OpenSteps = (steps, mode = 'navigate', replacedKey) => {
  const tree = getTree();
  // Don't open `App` before the app has finished loading.
  if (!tree || (!isAppReady() && steps.some(({ name }) => name === 'App'))) return false;
  const treeBelow = (isAppReady() && pendingAddRoutes?.(tree)) || tree;
  if (isAppReady()) pendingAddRoutes = undefined;
  const nextTree = open('RootStack', treeBelow, steps, mode);
  container.dispatch({
    ...CommonActions.reset(replacedKey ? removeRoute(nextTree, replacedKey) : nextTree),
    target: tree.key,
  });
  return true;
};

/** Opens the offline screen instead of most routes while the device is offline, unless it is already open. */
export function networkConnectionNavigationBlock(openSteps: OpenSteps): OpenSteps {
  let isConnected: Connected = null;
  const handleChange = (state: Connected) => {
    isConnected = state;
  };
  connectivity.query().then(handleChange, () => {});
  connectivity.onChange(handleChange);

  return (steps, mode, replacedKey) => {
    const tree = getTree();
    // Don't block the loading screen. It checks the connection itself and continues when the device is online
    // again.
    const isAllowed = steps.at(-1)?.name === 'AppLoading' || findTargetRoute(steps)?.isAvailableOffline;
    if (isConnected !== false || !tree || !isAppReady() || isAllowed)
      return openSteps(steps, mode, replacedKey);
    // Return false for a dialog, so that its caller doesn't wait for an answer.
    const isDialog = steps.at(-1)?.name === 'ModalDialog';
    if (isOpen(tree, 'NetworkConnectionModal')) return !isDialog;
    const isAppOpen = getRouteChain(tree).some(({ route }) => route.name === 'App');
    const offlineStep = { name: 'NetworkConnectionModal', params: { requireReload: false } };
    return (
      openSteps(isAppOpen ? [{ name: 'MainApp' }, { name: 'App' }, offlineStep] : [offlineStep]) && !isDialog
    );
  };
}

export const go = networkConnectionNavigationBlock(orderMethodNavigationBlock(dispatchSteps));

/**
 * Closes the route with the given key or, by default, the focused one, like the back key. Returns whether it
 * could go back.
 */
export function goBack(key?: string): boolean {
  const tree = getTree();
  const action: NavigationAction | undefined = tree && createCloseAction(tree, key);
  if (action) container.dispatch(action);
  return action !== undefined;
}
