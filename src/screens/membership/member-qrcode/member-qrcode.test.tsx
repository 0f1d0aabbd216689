import { act, fireEvent, screen } from '@testing-library/react-native';
import { getSessionNumber } from '@/api/session-number';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { fetchUserAction, logoutUserAction } from '@/services/account/user-actions';

jest.mock('@/services/account/user-actions');

const answer = (result: () => Promise<undefined>) => jest.mocked(fetchUserAction).mockReturnValue(result);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  jest.mocked(logoutUserAction).mockReturnValue({ type: 'CLEAR_STORE_STATE' });
  answer(async () => undefined);
});
afterEach(() => void jest.useRealTimers());

test('the code is fetched at each focus and every 30 seconds, and never while hidden', async () => {
  const route = await renderScreen('MemberQrcodeModal');
  await pass(65_000);
  expect(fetchUserAction).toHaveBeenCalledTimes(3);
  route.blur();
  await pass(65_000);
  expect(fetchUserAction).toHaveBeenCalledTimes(3);
  route.focus();
  expect(fetchUserAction).toHaveBeenCalledTimes(4);
});

test.each([
  [401, 1],
  [500, 0],
])('a refresh that fails with %s signs out and closes %s times', async (code, times) => {
  answer(() => Promise.reject({ generalError: { code }, login: getSessionNumber() }));
  stateStore.dispatch({ type: 'LOGIN_AUTH_TOKEN_CHANGED', authToken: 'T', userId: 1 });
  const { navigator } = await renderScreen('MemberQrcodeModal');
  await pass(1000);
  expect(logoutUserAction).toHaveBeenCalledTimes(times);
  expect(navigator.back).toHaveBeenCalledTimes(times);
});

test('the info button takes one step back and opens the membership page', async () => {
  const { navigator } = await renderScreen('MemberQrcodeModal');
  await pass(1000);
  expect(screen.getByText('No Member Code')).toBeOnTheScreen();
  fireEvent(screen.getByRole('switch', { checked: false }), 'valueChange', true);
  expect(stateStore.getState().config.showMemberQrCodeOnAppLaunch).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'My Benefits' }));
  expect(navigator.back).toHaveBeenCalledTimes(1);
  expect(navigator.navigate).toHaveBeenCalledWith('PageModal', { slug: 'membership' });
});
