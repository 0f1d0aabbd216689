/*
 * Puts Jest spies around the container so that its state lives in one local tree. Each dispatched
 * action produces the next tree, which the mocked getters and the returned helpers then read.
 */
import { BaseRouter } from '@react-navigation/native';
import { stateStore } from '@/core/store';
import { container } from './navigate';
import { open, type Tree, trail } from './tree';

/** For tests: navigates in the tree without rendering anything. */
export function openWithoutRendering() {
  let tree: Tree;
  const start = () => {
    // Calling `start` again discards the current tree, while the spies stay in place.
    tree = open('RootStack', undefined, [{ name: 'MainApp' }, { name: 'App' }], 'navigate');
  };
  start();
  jest.spyOn(container, 'isReady').mockReturnValue(true);
  // Reads the variable at call time, since `tree` is reassigned on each dispatch.
  jest.spyOn(container, 'getRootState').mockImplementation(() => tree);
  jest.spyOn(container, 'getState').mockImplementation(() => tree);
  const dispatch = jest.spyOn(container, 'dispatch').mockImplementation((action) => {
    tree = BaseRouter.getStateForAction(tree, action as never) as Tree;
  });
  stateStore.dispatch({ type: 'APP_LOADING_READY' });
  return {
    start,
    dispatch,
    /** The routes in front, without what all have in common. */
    place: () =>
      trail(tree)
        .map(({ route }) => route.name)
        .filter((name) => !['MainApp', 'App', 'Main'].includes(name))
        .join(' '),
    params: () => trail(tree).at(-1)!.route.params,
  };
}
