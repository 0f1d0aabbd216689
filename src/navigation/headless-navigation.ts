import { BaseRouter } from '@react-navigation/native';
import { stateStore } from '@/core/store';
import { navigationRef } from './navigate';
import { getRouteChain, openRoute, type Tree } from './tree';

/** Mocks the navigation container, so that a test file can navigate without rendering anything. */
export function setupHeadlessNavigation() {
  let tree: Tree;
  const reset = () => {
    tree = openRoute('RootStack', undefined, [{ name: 'MainApp' }, { name: 'App' }], 'navigate');
  };
  reset();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getRootState').mockImplementation(() => tree);
  jest.spyOn(navigationRef, 'getState').mockImplementation(() => tree);
  const dispatchSpy = jest.spyOn(navigationRef, 'dispatch').mockImplementation((action) => {
    tree = BaseRouter.getStateForAction(tree, action as never) as Tree;
  });
  stateStore.dispatch({ type: 'APP_LOADING_READY' });
  return {
    reset,
    dispatch: dispatchSpy,
    /**
     * Returns the names of the focused route and its parent routes, such as "Shop ProductDetail". Omits the
     * outermost routes, which all screens share.
     */
    getRouteNames: () =>
      getRouteChain(tree)
        .map(({ route }) => route.name)
        .filter((name) => !['MainApp', 'App', 'Main'].includes(name))
        .join(' '),
    getParams: () => getRouteChain(tree).at(-1)!.route.params,
  };
}
