import { BaseRouter } from '@react-navigation/native';
import { stateStore } from '@/core/store';
import { container } from './navigate';
import { getRouteChain, open, type Tree } from './tree';

/** Mocks the navigation container, so that a test file can navigate without rendering anything. */
export function setupHeadlessNavigation() {
  let tree: Tree;
  const reset = () => {
    tree = open('RootStack', undefined, [{ name: 'MainApp' }, { name: 'App' }], 'navigate');
  };
  reset();
  jest.spyOn(container, 'isReady').mockReturnValue(true);
  jest.spyOn(container, 'getRootState').mockImplementation(() => tree);
  jest.spyOn(container, 'getState').mockImplementation(() => tree);
  const dispatch = jest.spyOn(container, 'dispatch').mockImplementation((action) => {
    tree = BaseRouter.getStateForAction(tree, action as never) as Tree;
  });
  stateStore.dispatch({ type: 'APP_LOADING_READY' });
  return {
    reset,
    dispatch,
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
