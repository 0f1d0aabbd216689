import { deleteUserSocialMedia } from '@/api/endpoints/sign-in';
import { fetchMetaDefinitions } from '@/api/endpoints/taxonomy';
import { useAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { updateUserAction } from '@/core/actions';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { LoyaltyInformation, MetaDefinition, User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch } from '@/core/store';
import { findDistrictDefinition } from '@/helpers/districts';
import { fetchMember } from '@/services/account/member';
import { alertSocialLoginFailure, SocialLoginService } from '@/services/account/social-login-service';
import { signOut } from '@/services/account/user-actions';
import { ProfileView } from './ProfileView';
import { isConnected, mayDisconnect, profileRows } from './profile-rows';

interface ProfileControllerProps {
  user: Partial<User>;
  loyaltyInformation: LoyaltyInformation;
  districts?: MetaDefinition;
}

export function ProfileController({ user, loyaltyInformation, districts }: ProfileControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  // The rows do not wait for it: the stored definitions serve until it is there.
  const definitions = useRequest((scope) => fetchMetaDefinitions({ metaModelNames: ['user'] }, scope));

  function refuseDisconnect() {
    const texts = 'screens.profile.modalDialog.disconnectSocialLoginDisallowed';
    navigator.navigate('ModalDialog', {
      title: t(`${texts}.title`),
      text: t(`${texts}.text`),
      buttons: [{ text: t(`${texts}.buttons.dismiss`), outlined: true }],
    });
  }

  const [onToggleSocialMedia] = useAction(async (provider: string) => {
    const wasConnected = isConnected(user, provider);
    if (!wasConnected) await SocialLoginService.logInWith(provider);
    else if (mayDisconnect(user)) await deleteUserSocialMedia(provider);
    else return refuseDisconnect();
    const latest = await fetchMember(user.id ?? null).catch((failure) => {
      logger.warn('fetchUserError', failure);
      // The change has been made, so the switch must show it.
      const others = (user.connectedSocialLoginProviders ?? []).filter((one) => one !== provider);
      return failure && { connectedSocialLoginProviders: wasConnected ? others : [...others, provider] };
    });
    if (latest) dispatch(updateUserAction({ user: latest }));
  }, alertSocialLoginFailure);

  const [onPressLogout, isSigningOut] = useAction(async () => {
    await signOut();
    navigator.navigate('AppLoading');
  });

  const picture = user.avatarImage?.large;
  return (
    <ProfileView
      items={profileRows(user, districts ?? findDistrictDefinition(definitions.data?.metaDefinitions ?? []))}
      user={user}
      customerRank={loyaltyInformation.currentCustomerRank}
      isSigningOut={isSigningOut}
      onPressAvatar={picture ? () => navigator.navigate('ImageViewerModal', { url: picture }) : undefined}
      onPressEdit={
        SystemSettingService.getThemeConfig('screens.profile.enableProfileEdit', true)
          ? () => navigator.navigate('EditProfile')
          : undefined
      }
      onPressItem={(routeName) => navigator.navigate(routeName)}
      onToggleSocialMedia={onToggleSocialMedia}
      onPressLogout={onPressLogout}
      onPressDeleteAccount={() => navigator.navigate('DeleteUserAccount')}
    />
  );
}
