/*
 * Connects the profile screen to navigation, the server and the Redux store. The rows are computed
 * from the props on every render, so this component keeps no copy of the customer. Connecting or
 * disconnecting a social account therefore ends by fetching the member again and dispatching the
 * result to the store. Optional actions, such as editing the profile, are passed to the view as
 * undefined when they don't apply, and the view then leaves out the control.
 */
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
import { canDisconnectProvider, getProfileRows, isProviderConnected } from './profile-rows';

interface ProfileControllerProps {
  user: Partial<User>;
  loyaltyInformation: LoyaltyInformation;
  districtDefinition?: MetaDefinition;
}

export function ProfileController({ user, loyaltyInformation, districtDefinition }: ProfileControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  // Load the district names in the background, in case the Redux store has none.
  const metaDefinitionsRequest = useRequest((scope) =>
    fetchMetaDefinitions({ metaModelNames: ['user'] }, scope),
  );

  function showCannotDisconnectDialog() {
    const keyPrefix = 'screens.profile.modalDialog.disconnectSocialLoginDisallowed';
    navigator.navigate('ModalDialog', {
      title: t(`${keyPrefix}.title`),
      text: t(`${keyPrefix}.text`),
      buttons: [{ text: t(`${keyPrefix}.buttons.dismiss`), outlined: true }],
    });
  }

  const [onToggleSocialMedia] = useAction(async (provider: string) => {
    // Read this before the request, because both the choice of request and the fallback after a
    // failed reload depend on the state before the switch was pressed.
    const wasConnected = isProviderConnected(user, provider);
    if (!wasConnected) await SocialLoginService.logInWith(provider);
    else if (canDisconnectProvider(user)) await deleteUserSocialMedia(provider);
    else return showCannotDisconnectDialog();
    // The code gets here only after a successful change: a failed request throws and skips the
    // reload, and a refused disconnection returns after showing the dialog.
    const updatedUser = await fetchMember(user.id ?? null).catch((failure) => {
      logger.warn('fetchUserError', failure);
      // Update the switch even if the profile fails to reload, because the server has already connected or
      // disconnected the social account.
      const otherProviders = (user.connectedSocialLoginProviders ?? []).filter((item) => item !== provider);
      // The provider was filtered out above, so adding it can't create a duplicate. With only
      // "facebook" connected, switching on "apple" gives both, and switching off "facebook" gives
      // an empty list.
      return (
        failure && {
          connectedSocialLoginProviders: wasConnected ? otherProviders : [...otherProviders, provider],
        }
      );
    });
    if (updatedUser) dispatch(updateUserAction({ user: updatedUser }));
  }, alertSocialLoginFailure);

  // Navigation waits for the sign-out to finish, so a sign-out that throws leaves the customer on
  // this screen.
  const [onPressLogout, isSigningOut] = useAction(async () => {
    await signOut();
    navigator.navigate('AppLoading');
  });

  // The viewer needs the large image. Without one, the picture in the header can't be pressed,
  // even if a thumbnail exists.
  const avatarUrl = user.avatarImage?.large;
  return (
    <ProfileView
      items={getProfileRows(
        user,
        districtDefinition ?? findDistrictDefinition(metaDefinitionsRequest.data?.metaDefinitions ?? []),
      )}
      user={user}
      customerRank={loyaltyInformation.currentCustomerRank}
      isSigningOut={isSigningOut}
      onPressAvatar={avatarUrl ? () => navigator.navigate('ImageViewerModal', { url: avatarUrl }) : undefined}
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
