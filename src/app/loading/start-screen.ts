import { setShowMemberQrCodeOnAppLaunchAction } from '@/core/actions';
import type { RouteName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';

const MEMBER_CODE = 'MemberQrcodeModal';

/**
 * The screen on which the application opens. The first start of a member with a code also decides whether that may be
 * the code: a new installation always starts with a guest, for whom there is nothing to decide.
 */
export function chooseStartScreen(): RouteName {
  const { config, userProfile } = stateStore.getState();
  const { isLoggedIn, membershipCode } = userProfile.user;
  const wanted = SystemSettingService.getThemeConfig<RouteName>(
    `startScreen.${isLoggedIn ? 'member' : 'guest'}`,
    'App',
  );
  const prefersCode = config.showMemberQrCodeOnAppLaunch;
  if (prefersCode === null && isLoggedIn && membershipCode) {
    stateStore.dispatch(setShowMemberQrCodeOnAppLaunchAction(wanted === MEMBER_CODE));
  }
  if (!membershipCode) return wanted === MEMBER_CODE ? 'App' : wanted;
  if (prefersCode && isLoggedIn) return MEMBER_CODE;
  return wanted === MEMBER_CODE && prefersCode === false ? 'App' : wanted;
}
