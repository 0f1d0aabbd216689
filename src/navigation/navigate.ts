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
  actionToClose,
  type Branch,
  getRouteChain,
  isOpen,
  type OpenSteps,
  open,
  removeRoute,
  routeAtEnd,
  type Tree,
} from './tree';

export const container = createNavigationContainerRef<ParamListBase>();

/** Adds the state of navigators whose code has not loaded yet to the rendered tree. */
function complete(rendered: Tree, opened: Branch | undefined): Tree {
  const routes = rendered.routes.map((route) => {
    const state = opened?.routes.find(({ key }) => key === route.key)?.state;
    return { ...route, state: route.state ? complete(route.state as Tree, state) : state };
  });
  return { ...rendered, routes };
}

/** The whole tree. */
export function getTree(): Tree | undefined {
  const rendered = container.isReady() ? container.getRootState() : undefined;
  return rendered && complete(rendered, container.getState());
}

const isReady = () => stateStore.getState().app.ready;

let addBeneath: ((tree: Tree) => Tree) | undefined;

/** Lets `addRoutes` put routes beneath the next screen that opens. */
export const openFirstAbove = (addRoutes: (tree: Tree) => Tree) => {
  addBeneath = addRoutes;
};

const show: OpenSteps = (steps, way = 'navigate', replaced) => {
  const tree = getTree();
  // The loading sequence alone opens the application.
  if (!tree || (!isReady() && steps.some(({ name }) => name === 'App'))) return false;
  const below = (isReady() && addBeneath?.(tree)) || tree;
  if (isReady()) addBeneath = undefined;
  const next = open('RootStack', below, steps, way);
  container.dispatch({
    ...CommonActions.reset(replaced ? removeRoute(next, replaced) : next),
    target: tree.key,
  });
  return true;
};

/** While offline, nearly any navigation opens the offline screen instead, once. */
export function networkConnectionNavigationBlock(opening: OpenSteps): OpenSteps {
  let connected: Connected = null;
  const hear = (state: Connected) => {
    connected = state;
  };
  connectivity.query().then(hear, () => {});
  connectivity.onChange(hear);

  return (steps, way, replaced) => {
    const tree = getTree();
    // The loading screen checks the connection itself, and resumes when it returns.
    const isAllowed = steps.at(-1)?.name === 'AppLoading' || routeAtEnd(steps)?.isAvailableOffline;
    if (connected !== false || !tree || !isReady() || isAllowed) return opening(steps, way, replaced);
    // The caller waits for a dialog's answer, so it must learn that the dialog did not open.
    const isDialog = steps.at(-1)?.name === 'ModalDialog';
    if (isOpen(tree, 'NetworkConnectionModal')) return !isDialog;
    const inApplication = getRouteChain(tree).some(({ route }) => route.name === 'App');
    const notice = { name: 'NetworkConnectionModal', params: { requireReload: false } };
    return opening(inApplication ? [{ name: 'MainApp' }, { name: 'App' }, notice] : [notice]) && !isDialog;
  };
}

export const go = networkConnectionNavigationBlock(orderMethodNavigationBlock(show));

/** Closes a route, or the one in front, as the back key does. Tells whether there was a way back. */
export function goBack(key?: string): boolean {
  const tree = getTree();
  const action: NavigationAction | undefined = tree && actionToClose(tree, key);
  if (action) container.dispatch(action);
  return action !== undefined;
}
