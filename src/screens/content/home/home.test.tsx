import { act, screen, waitFor } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { appStateFake } from '@/platform/app-state/fake';

const shop = setupTestShop();
const { now } = Date;
afterEach(() => jest.restoreAllMocks());

test('reloads the home page when the app returns to the foreground on a later day', async () => {
  await shop.signIn();
  await renderScreen('Home');
  await screen.findByText(/pts will expire on/);
  act(() => appStateFake.set('background'));
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 40 * 86_400_000);
  const fetchMock = jest.spyOn(globalThis, 'fetch');
  act(() => appStateFake.set('active'));
  await waitFor(() => expect(screen.queryByText(/pts will expire on/)).not.toBeOnTheScreen());
  expect(fetchMock.mock.calls.some(([url]) => String(url).includes('by_code/mobile_home_page'))).toBe(true);
});
