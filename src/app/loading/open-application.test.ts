import { setAppInitialRoute } from '@/core/actions';
import { navigator, setGlobalNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { openApplication } from './open-application';

jest.mock('./sequence', () => ({ prepareApplication: async () => null }));
let mockArrival = async () => {};
jest.mock('@/navigation/loading/preload-route', () => ({ preloadRoute: () => mockArrival() }));

test('a link that comes while the first screen loads is not forgotten', async () => {
  const opened: string[] = [];
  setGlobalNavigator({ ...navigator, openLink: (link) => !!opened.push(link) });
  mockArrival = async () => void stateStore.dispatch(setAppInitialRoute('shop', {}));
  await openApplication(
    (name) => !!opened.push(name),
    () => true,
  );
  expect(opened).toEqual(['shop']);
});
