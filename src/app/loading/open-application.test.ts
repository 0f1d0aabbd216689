import { setAppInitialRoute } from '@/core/actions';
import { navigator, setGlobalNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { openApplication } from './open-application';

jest.mock('./prepare-application', () => ({ prepareApplication: async () => null }));
let mockPreloadRoute = async () => {};
jest.mock('@/navigation/loading/preload-route', () => ({ preloadRoute: () => mockPreloadRoute() }));

test('opens a link that arrives while the first screen is loading', async () => {
  const openedRoutes: string[] = [];
  setGlobalNavigator({ ...navigator, openLink: (link) => !!openedRoutes.push(link) });
  mockPreloadRoute = async () => void stateStore.dispatch(setAppInitialRoute('shop', {}));
  await openApplication(
    (name) => !!openedRoutes.push(name),
    () => true,
  );
  expect(openedRoutes).toEqual(['shop']);
});
