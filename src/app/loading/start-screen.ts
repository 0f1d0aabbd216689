import { setShowMemberQrCodeOnAppLaunchAction } from '@/core/actions';
import type { RouteName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';

const MEMBER_QR_CODE_SCREEN = 'MemberQrcodeModal';

/**
 * Returns the screen that opens on launch. Members with a QR code can choose whether it opens instead of the
 * theme's start screen. If such a member has no stored preference yet, stores the theme's setting as their
 * preference.
 */
export function chooseStartScreen(): RouteName {
  const { config, userProfile } = stateStore.getState();
  const { isLoggedIn, membershipCode } = userProfile.user;
  const themeScreen = SystemSettingService.getThemeConfig<RouteName>(
    `startScreen.${isLoggedIn ? 'member' : 'guest'}`,
    'App',
  );
  const prefersQrCode = config.showMemberQrCodeOnAppLaunch;
  if (prefersQrCode === null && isLoggedIn && membershipCode) {
    stateStore.dispatch(setShowMemberQrCodeOnAppLaunchAction(themeScreen === MEMBER_QR_CODE_SCREEN));
  }
  if (!membershipCode) return themeScreen === MEMBER_QR_CODE_SCREEN ? 'App' : themeScreen;
  if (prefersQrCode && isLoggedIn) return MEMBER_QR_CODE_SCREEN;
  return themeScreen === MEMBER_QR_CODE_SCREEN && prefersQrCode === false ? 'App' : themeScreen;
}
