import { setShowMemberQrCodeOnAppLaunchAction, updateUserAction } from '@/core/actions';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { chooseStartScreen } from './start-screen';

const { dispatch, getState } = stateStore;

/** Returns the start screen of a member. "code" stands for the screen with the member's QR code. */
function getStartScreen(themeScreen: string, membershipCode: string, prefersCode?: boolean) {
  const toRouteName = (screen: string) => (screen === 'code' ? 'MemberQrcodeModal' : screen);
  const value = { startScreen: { member: toRouteName(themeScreen), guest: 'App' } };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });
  dispatch(updateUserAction({ user: { membershipCode } }));
  if (prefersCode !== undefined) dispatch(setShowMemberQrCodeOnAppLaunchAction(prefersCode));
  return chooseStartScreen() === 'MemberQrcodeModal' ? 'code' : chooseStartScreen();
}

test("stores on a member's first launch whether the app opens with their QR code", () => {
  const getStoredPreference = () => getState().config.showMemberQrCodeOnAppLaunch;
  expect([chooseStartScreen(), getStoredPreference()]).toEqual(['App', null]);
  expect([getStartScreen('code', ''), getStoredPreference()]).toEqual(['App', null]);
  expect([getStartScreen('code', 'M1'), getStoredPreference()]).toEqual(['code', true]);
});

test.each([
  ['opens the QR code if the theme and the member want it', 'code', 'M1', true, 'code'],
  ['opens the home page if the member has turned off the QR code', 'code', 'M1', false, 'App'],
  ['opens the home page if the member has no QR code', 'code', '', true, 'App'],
  ['opens the QR code if only the member wants it', 'App', 'M1', true, 'code'],
  ['opens the home page if neither wants the QR code', 'App', 'M1', false, 'App'],
  ["opens the theme's screen if the member has no QR code", 'Discover', '', true, 'Discover'],
])('%s', (_title, themeScreen, code, prefersCode, expectedScreen) => {
  expect(getStartScreen(themeScreen, code, prefersCode)).toBe(expectedScreen);
});
