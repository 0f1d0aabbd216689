import Constants from 'expo-constants';
import { Platform } from 'react-native';
import { requestTrackingPermission } from '../analytics/tracking';
import type { AppleCredential, SocialSignIn } from './types';

// Without its ids in the native project the Facebook SDK can crash the application.
const hasFacebook = Constants.expoConfig?.extra?.facebook === true;

/**
 * By the account at Apple, which gives them at its first sign-in only. The request that follows may fail, and the next try
 * would register somebody without a name.
 */
const names = new Map<string, Pick<AppleCredential, 'givenName' | 'familyName'>>();

export const socialSignIn: SocialSignIn = {
  available: (provider) => (provider === 'apple' ? Platform.OS === 'ios' : hasFacebook),

  async apple() {
    const { signInAsync, AppleAuthenticationScope: Scope } = await import('expo-apple-authentication');
    try {
      const { identityToken, fullName, user } = await signInAsync({
        requestedScopes: [Scope.FULL_NAME, Scope.EMAIL],
      });
      if (!identityToken) throw new Error('Apple has given no identity token.');
      const { givenName, familyName } = fullName ?? {};
      if (givenName || familyName)
        names.set(user, { givenName: givenName ?? undefined, familyName: familyName ?? undefined });
      return { identityToken, ...names.get(user) };
    } catch (error) {
      const { code } = error as { code?: string };
      if (code === 'ERR_REQUEST_CANCELED' || code === 'ERR_CANCELED') return 'cancelled';
      throw error;
    }
  },

  async facebook(permissions) {
    if (!hasFacebook) throw new Error('Facebook is not set up in this build.');
    if (!(await requestTrackingPermission())) return 'trackingRefused';
    const { AccessToken, LoginManager } = await import('react-native-fbsdk-next');
    LoginManager.logOut();
    const { isCancelled } = await LoginManager.logInWithPermissions(permissions);
    if (isCancelled) return 'cancelled';
    const current = await AccessToken.getCurrentAccessToken();
    if (!current) throw new Error('Facebook has given no access token.');
    return { accessToken: current.accessToken };
  },
};
