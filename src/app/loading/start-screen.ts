import { setShowMemberQrCodeOnAppLaunchAction } from '@/core/actions';
import type { RouteName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';

const MEMBER_CODE_SCREEN = 'MemberQrcodeModal';

/**
 * Returns the screen on which the app opens. The first time that a member with a QR code launches the app,
 * this also stores whether the theme opens the QR code, as the initial value of the member's preference.
 */
export function chooseStartScreen(): RouteName {
  const { config, userProfile } = stateStore.getState();
  const { isLoggedIn, membershipCode } = userProfile.user;
  const themeScreen = SystemSettingService.getThemeConfig<RouteName>(
    `startScreen.${isLoggedIn ? 'member' : 'guest'}`,
    'App',
  );
  const prefersCode = config.showMemberQrCodeOnAppLaunch;
  if (prefersCode === null && isLoggedIn && membershipCode) {
    stateStore.dispatch(setShowMemberQrCodeOnAppLaunchAction(themeScreen === MEMBER_CODE_SCREEN));
  }
  if (!membershipCode) return themeScreen === MEMBER_CODE_SCREEN ? 'App' : themeScreen;
  if (prefersCode && isLoggedIn) return MEMBER_CODE_SCREEN;
  return themeScreen === MEMBER_CODE_SCREEN && prefersCode === false ? 'App' : themeScreen;
}
