import Constants from 'expo-constants';
import { Platform } from 'react-native';
import type { SocialSignIn } from './types';

// Without its ids in the native project the Facebook SDK can crash the application.
const hasFacebook = Constants.expoConfig?.extra?.facebook === true;

export const socialSignIn: SocialSignIn = {
  available: (provider) => (provider === 'apple' ? Platform.OS === 'ios' : hasFacebook),

  async apple() {
    const { signInAsync, AppleAuthenticationScope: Scope } = await import('expo-apple-authentication');
    try {
      const { identityToken, fullName } = await signInAsync({
        requestedScopes: [Scope.FULL_NAME, Scope.EMAIL],
      });
      if (!identityToken) throw new Error('Apple has given no identity token.');
      return {
        identityToken,
        givenName: fullName?.givenName ?? undefined,
        familyName: fullName?.familyName ?? undefined,
      };
    } catch (error) {
      const { code } = error as { code?: string };
      if (code === 'ERR_REQUEST_CANCELED' || code === 'ERR_CANCELED') return 'cancelled';
      throw error;
    }
  },

  async facebook(permissions) {
    if (!hasFacebook) throw new Error('Facebook is not set up in this build.');
    const { AccessToken, LoginManager } = await import('react-native-fbsdk-next');
    LoginManager.logOut();
    const { isCancelled } = await LoginManager.logInWithPermissions(permissions);
    if (isCancelled) return 'cancelled';
    // Without the tracking permission iOS signs in with a limited login, which has no access token.
    const current = await AccessToken.getCurrentAccessToken();
    if (!current) throw new Error('Facebook has given no access token.');
    return { accessToken: current.accessToken };
  },
};
