import { createUserSocialMedia, fetchAppleAuth, fetchUserSocialMedia } from '@/api/endpoints/sign-in';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { socialSignIn } from '@/platform/social-sign-in';
import type { SocialProvider } from '@/platform/social-sign-in/types';

/** What an attempt fails with when the customer closes the provider's dialog. */
const SOCIAL_LOGIN_CANCELLED = 'CANCELLED';

interface SocialLogin {
  enabled(): boolean;
  /** The reply's `omniAuthOtp` opens a session. For a signed-in customer the server links the account. */
  logIn(): Promise<{ omniAuthOtp?: string | null }>;
}

const isOffered = (provider: SocialProvider) =>
  SystemSettingService.get(`omni_auth.${provider}.enable`, false) === true &&
  socialSignIn.available(provider);

async function oneTimeToken(provider: SocialProvider) {
  const { omniAuthOtp } = await createUserSocialMedia({ provider, mode: 'sdk' });
  return omniAuthOtp?.token;
}

const AppleSocialLogin: SocialLogin = {
  enabled: () => isOffered('apple'),
  async logIn() {
    const credential = await socialSignIn.apple();
    if (credential === 'cancelled') throw SOCIAL_LOGIN_CANCELLED;
    const { data } = await fetchAppleAuth({
      token: await oneTimeToken('apple'),
      identity_token: credential.identityToken,
      first_name: credential.givenName,
      last_name: credential.familyName,
    });
    return data;
  },
};

const FacebookSocialLogin: SocialLogin = {
  enabled: () => isOffered('facebook'),
  async logIn() {
    const credential = await socialSignIn.facebook(
      SystemSettingService.get('omni_auth.facebook.fbsdk_permissions', ['public_profile']),
    );
    if (credential === 'cancelled') throw SOCIAL_LOGIN_CANCELLED;
    if (credential === 'trackingRefused') throw t('services.socialLoginService.trackingRefused');
    const { data } = await fetchUserSocialMedia({ token: await oneTimeToken('facebook'), ...credential });
    return data;
  },
};

const providers = new Map([
  ['apple', AppleSocialLogin],
  ['facebook', FacebookSocialLogin],
]);

export const SocialLoginService = {
  isEnabled: (provider: string) => providers.get(provider)?.enabled() ?? false,

  async logInWith(provider: string) {
    const login = providers.get(provider);
    if (!login) throw `invalid provider ${provider}`;
    return login.logIn();
  },
};

/** Shows why `logInWith` failed, unless the customer has cancelled. */
export function alertSocialLoginFailure(failure: unknown) {
  if (failure !== SOCIAL_LOGIN_CANCELLED)
    alertErrorMessage(failure instanceof Error ? failure.message : failure);
}
