import { act, fireEvent, screen } from '@testing-library/react-native';
import { getSessionNumber } from '@/api/session-number';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { fetchUserAction, logoutUserAction } from '@/services/account/user-actions';

jest.mock('@/services/account/user-actions');

const mockFetchUser = (result: () => Promise<undefined>) =>
  jest.mocked(fetchUserAction).mockReturnValue(result);
const advanceTime = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  jest.mocked(logoutUserAction).mockReturnValue({ type: 'CLEAR_STORE_STATE' });
  mockFetchUser(async () => undefined);
});
afterEach(() => void jest.useRealTimers());

test('refreshes the QR code on focus and every 30 seconds, but not while the screen is covered', async () => {
  const route = await renderScreen('MemberQrcodeModal');
  await advanceTime(65_000);
  expect(fetchUserAction).toHaveBeenCalledTimes(3);
  route.blur();
  await advanceTime(65_000);
  expect(fetchUserAction).toHaveBeenCalledTimes(3);
  route.focus();
  expect(fetchUserAction).toHaveBeenCalledTimes(4);
});

test.each([
  ['signs the customer out and closes the QR code if the session has expired', 401, 1],
  ['keeps the QR code open after a server error', 500, 0],
])('%s', async (_title, code, times) => {
  mockFetchUser(() => Promise.reject({ generalError: { code }, sessionNumber: getSessionNumber() }));
  stateStore.dispatch({ type: 'LOGIN_AUTH_TOKEN_CHANGED', authToken: 'T', userId: 1 });
  const { navigator } = await renderScreen('MemberQrcodeModal');
  await advanceTime(1000);
  expect(logoutUserAction).toHaveBeenCalledTimes(times);
  expect(navigator.back).toHaveBeenCalledTimes(times);
});

test('closes the QR code and opens the membership page when the info button is pressed', async () => {
  const { navigator } = await renderScreen('MemberQrcodeModal');
  await advanceTime(1000);
  expect(screen.getByText('No Member Code')).toBeOnTheScreen();
  fireEvent(screen.getByRole('switch', { checked: false }), 'valueChange', true);
  expect(stateStore.getState().config.showMemberQrCodeOnAppLaunch).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'My Benefits' }));
  expect(navigator.back).toHaveBeenCalledTimes(1);
  expect(navigator.navigate).toHaveBeenCalledWith('PageModal', { slug: 'membership' });
});
