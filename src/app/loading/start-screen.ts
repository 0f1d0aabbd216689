import { setShowMemberQrCodeOnAppLaunchAction } from '@/core/actions';
import type { RouteName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';

const MEMBER_QR_CODE_SCREEN = 'MemberQrcodeModal';

/**
 * Returns the screen that opens on launch. If a member with a QR code has no stored preference yet, also
 * stores the theme's choice: whether the QR code opens on launch.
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
