import { BaseRouter } from '@react-navigation/native';
import { stateStore } from '@/core/store';
import { container } from './navigate';
import { getRouteChain, open, type Tree } from './tree';

/** Sets up a test file to navigate without rendering anything. */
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
     * Returns the names of the routes from the root to the focused one, without the outer routes that all
     * screens share.
     */
    getRouteNames: () =>
      getRouteChain(tree)
        .map(({ route }) => route.name)
        .filter((name) => !['MainApp', 'App', 'Main'].includes(name))
        .join(' '),
    getParams: () => getRouteChain(tree).at(-1)!.route.params,
  };
}
