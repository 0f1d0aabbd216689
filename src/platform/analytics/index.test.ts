import { Platform } from 'react-native';
import { facebook } from '.';

jest.unmock('.');
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: { extra: { facebook: true } } },
}));
const mockAsk = jest.fn();
jest.mock('expo-tracking-transparency', () => ({ requestTrackingPermissionsAsync: () => mockAsk() }));
const mockLogger = { logEvent: jest.fn(), logPurchase: jest.fn(), setUserID: jest.fn() };
const mockTell = jest.fn();
jest.mock('react-native-fbsdk-next', () => ({
  AppEventsLogger: mockLogger,
  Settings: { setAdvertiserTrackingEnabled: async (isAllowed: boolean) => mockTell(isAllowed) },
}));

const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

test('an iPhone tells Facebook of nothing that its customer has not allowed, and a start asks nobody', async () => {
  facebook.setUserId('7');
  await settled();
  expect([mockLogger.setUserID.mock.calls, mockAsk.mock.calls.length]).toEqual([[['7']], 0]);

  let answer = (_: { granted: boolean }) => {};
  mockAsk.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  facebook.logEvent('fb_content_view', 1, {});
  await settled();
  expect([mockAsk.mock.calls.length, mockLogger.logEvent.mock.calls.length]).toEqual([1, 0]);
  answer({ granted: false });
  await settled();
  expect([mockTell.mock.calls, mockLogger.logEvent.mock.calls.length]).toEqual([[[false]], 0]);

  mockAsk.mockResolvedValue({ granted: true });
  facebook.logPurchase(5, 'HKD');
  await settled();
  expect(mockLogger.logPurchase).toHaveBeenCalledWith(5, 'HKD', undefined);
});

test('Android asks nobody', async () => {
  mockAsk.mockClear();
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  facebook.logEvent('fb_content_view', 1, {});
  await settled();
  expect([mockAsk.mock.calls.length, mockLogger.logEvent.mock.calls.length]).toEqual([0, 1]);
  system.restore();
});
