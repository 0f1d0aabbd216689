import { Platform } from 'react-native';
import { facebook } from '.';

jest.unmock('.');
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: { extra: { facebook: true } } },
}));
const mockRequestPermission = jest.fn();
jest.mock('expo-tracking-transparency', () => ({
  requestTrackingPermissionsAsync: () => mockRequestPermission(),
}));
const mockLogger = { logEvent: jest.fn(), logPurchase: jest.fn(), setUserID: jest.fn() };
const mockSetTracking = jest.fn();
jest.mock('react-native-fbsdk-next', () => ({
  AppEventsLogger: mockLogger,
  Settings: { setAdvertiserTrackingEnabled: async (isAllowed: boolean) => mockSetTracking(isAllowed) },
}));

const waitForSdk = () => new Promise((resolve) => setTimeout(resolve, 20));

test('sends events to Facebook on iOS only if the customer allows tracking', async () => {
  facebook.setUserId('7');
  await waitForSdk();
  expect([mockLogger.setUserID.mock.calls, mockRequestPermission.mock.calls.length]).toEqual([[['7']], 0]);

  let resolvePermission = (_: { granted: boolean }) => {};
  mockRequestPermission.mockReturnValueOnce(new Promise((resolve) => (resolvePermission = resolve)));
  facebook.logEvent('fb_content_view', 1, {});
  await waitForSdk();
  expect([mockRequestPermission.mock.calls.length, mockLogger.logEvent.mock.calls.length]).toEqual([1, 0]);
  resolvePermission({ granted: false });
  await waitForSdk();
  expect([mockSetTracking.mock.calls, mockLogger.logEvent.mock.calls.length]).toEqual([[[false]], 0]);

  mockRequestPermission.mockResolvedValue({ granted: true });
  facebook.logPurchase(5, 'HKD');
  await waitForSdk();
  expect(mockLogger.logPurchase).toHaveBeenCalledWith(5, 'HKD', undefined);
});

test('sends events to Facebook on Android without requesting permission', async () => {
  mockRequestPermission.mockClear();
  const osMock = jest.replaceProperty(Platform, 'OS', 'android');
  facebook.logEvent('fb_content_view', 1, {});
  await waitForSdk();
  expect([mockRequestPermission.mock.calls.length, mockLogger.logEvent.mock.calls.length]).toEqual([0, 1]);
  osMock.restore();
});
