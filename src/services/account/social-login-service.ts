import { createUserSocialMedia, fetchAppleAuth, fetchUserSocialMedia } from '@/api/endpoints/sign-in';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { socialSignIn } from '@/platform/social-sign-in';
import type { SocialProvider } from '@/platform/social-sign-in/types';

/** Thrown when the customer closes the provider's dialog. */
const SOCIAL_LOGIN_CANCELLED = 'CANCELLED';

interface SocialLogin {
  enabled(): boolean;
  /**
   * Opens the provider's sign-in dialog. The app can create a session with the returned `omniAuthOtp`. If the
   * customer is already signed in, the server links the social account instead.
   */
  logIn(): Promise<{ omniAuthOtp?: string | null }>;
}

const isProviderEnabled = (provider: SocialProvider) =>
  SystemSettingService.get(`omni_auth.${provider}.enable`, false) === true &&
  socialSignIn.available(provider);

async function createOneTimeToken(provider: SocialProvider) {
  const { omniAuthOtp } = await createUserSocialMedia({ provider, mode: 'sdk' });
  return omniAuthOtp?.token;
}

const AppleSocialLogin: SocialLogin = {
  enabled: () => isProviderEnabled('apple'),
  async logIn() {
    const credential = await socialSignIn.apple();
    if (credential === 'cancelled') throw SOCIAL_LOGIN_CANCELLED;
    const { data } = await fetchAppleAuth({
      token: await createOneTimeToken('apple'),
      identity_token: credential.identityToken,
      first_name: credential.givenName,
      last_name: credential.familyName,
    });
    return data;
  },
};

const FacebookSocialLogin: SocialLogin = {
  enabled: () => isProviderEnabled('facebook'),
  async logIn() {
    const credential = await socialSignIn.facebook(
      SystemSettingService.get('omni_auth.facebook.fbsdk_permissions', ['public_profile']),
    );
    if (credential === 'cancelled') throw SOCIAL_LOGIN_CANCELLED;
    if (credential === 'trackingRefused') throw t('services.socialLoginService.trackingRefused');
    const { data } = await fetchUserSocialMedia({
      token: await createOneTimeToken('facebook'),
      ...credential,
    });
    return data;
  },
};

const socialLogins = new Map([
  ['apple', AppleSocialLogin],
  ['facebook', FacebookSocialLogin],
]);

export const SocialLoginService = {
  isEnabled: (provider: string) => socialLogins.get(provider)?.enabled() ?? false,

  async logInWith(provider: string) {
    const socialLogin = socialLogins.get(provider);
    if (!socialLogin) throw `invalid provider ${provider}`;
    return socialLogin.logIn();
  },
};

/** Shows why `logInWith` failed, unless the customer has cancelled the sign-in. */
export function alertSocialLoginFailure(failure: unknown) {
  if (failure !== SOCIAL_LOGIN_CANCELLED)
    alertErrorMessage(failure instanceof Error ? failure.message : failure);
}
