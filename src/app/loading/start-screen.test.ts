import { setShowMemberQrCodeOnAppLaunchAction, updateUserAction } from '@/core/actions';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { chooseStartScreen } from './start-screen';

const { dispatch, getState } = stateStore;

/**
 * Sets the theme's start screen, the member's QR code and the member's preference, and returns the screen
 * that opens on launch. In `themeScreen` and in the result, "code" stands for the QR code screen.
 */
function getStartScreen(themeScreen: string, membershipCode: string, prefersQrCode?: boolean) {
  const toRouteName = (screen: string) => (screen === 'code' ? 'MemberQrcodeModal' : screen);
  const value = { startScreen: { member: toRouteName(themeScreen), guest: 'App' } };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });
  dispatch(updateUserAction({ user: { membershipCode } }));
  if (prefersQrCode !== undefined) dispatch(setShowMemberQrCodeOnAppLaunchAction(prefersQrCode));
  return chooseStartScreen() === 'MemberQrcodeModal' ? 'code' : chooseStartScreen();
}

test("initialises a member's QR code preference from the theme on their first launch", () => {
  const getStoredPreference = () => getState().config.showMemberQrCodeOnAppLaunch;
  expect([chooseStartScreen(), getStoredPreference()]).toEqual(['App', null]);
  expect([getStartScreen('code', ''), getStoredPreference()]).toEqual(['App', null]);
  expect([getStartScreen('code', 'M1'), getStoredPreference()]).toEqual(['code', true]);
});

test.each([
  ['opens the QR code screen if both the theme and the member have turned it on', 'code', 'M1', true, 'code'],
  ['opens the home page if the member has turned off the QR code screen', 'code', 'M1', false, 'App'],
  [
    'opens the home page if the theme has turned on the QR code screen but the member has no QR code',
    'code',
    '',
    true,
    'App',
  ],
  [
    'opens the QR code screen if the member has turned it on but the theme has not',
    'App',
    'M1',
    true,
    'code',
  ],
  [
    'opens the home page if neither the theme nor the member has turned on the QR code screen',
    'App',
    'M1',
    false,
    'App',
  ],
  ["opens the theme's start screen if the member has no QR code", 'Discover', '', true, 'Discover'],
])('%s', (_title, themeScreen, membershipCode, prefersQrCode, expectedScreen) => {
  expect(getStartScreen(themeScreen, membershipCode, prefersQrCode)).toBe(expectedScreen);
});
