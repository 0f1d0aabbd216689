import Constants from 'expo-constants';
import { Platform } from 'react-native';
import { requestTrackingPermission } from '../analytics/tracking';
import type { AppleCredential, SocialSignIn } from './types';

// Whether the native project contains the Facebook IDs. Without them, the Facebook SDK can crash the app.
const isFacebookConfigured = Constants.expoConfig?.extra?.facebook === true;

/**
 * Customers' names by Apple user ID. Apple sends the name only at the first sign-in. Keep it in case the
 * registration fails and the customer tries again.
 */
const namesByUser = new Map<string, Pick<AppleCredential, 'givenName' | 'familyName'>>();

export const socialSignIn: SocialSignIn = {
  available: (provider) => (provider === 'apple' ? Platform.OS === 'ios' : isFacebookConfigured),

  async apple() {
    const { signInAsync, AppleAuthenticationScope: Scope } = await import('expo-apple-authentication');
    try {
      const { identityToken, fullName, user } = await signInAsync({
        requestedScopes: [Scope.FULL_NAME, Scope.EMAIL],
      });
      if (!identityToken) throw new Error('Apple has given no identity token.');
      const { givenName, familyName } = fullName ?? {};
      if (givenName || familyName)
        namesByUser.set(user, { givenName: givenName ?? undefined, familyName: familyName ?? undefined });
      return { identityToken, ...namesByUser.get(user) };
    } catch (error) {
      const { code } = error as { code?: string };
      if (code === 'ERR_REQUEST_CANCELED' || code === 'ERR_CANCELED') return 'cancelled';
      throw error;
    }
  },

  async facebook(permissions) {
    if (!isFacebookConfigured) throw new Error('Facebook is not set up in this build.');
    if (!(await requestTrackingPermission())) return 'trackingRefused';
    const { AccessToken, LoginManager } = await import('react-native-fbsdk-next');
    LoginManager.logOut();
    const { isCancelled } = await LoginManager.logInWithPermissions(permissions);
    if (isCancelled) return 'cancelled';
    const currentToken = await AccessToken.getCurrentAccessToken();
    if (!currentToken) throw new Error('Facebook has given no access token.');
    return { accessToken: currentToken.accessToken };
  },
};
