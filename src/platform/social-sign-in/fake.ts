import { device } from '../device';
import type { SocialSignIn } from './types';

export const socialSignInFake = {
  /** The token for the customer's account, or null if the customer cancels the sign-in. */
  result: 'test-customer' as string | null | Error,
  requestedPermissions: [] as string[][],
  /** Whether the customer allows tracking when iOS asks. */
  allowsTracking: true,
  reset() {
    socialSignInFake.result = 'test-customer';
    socialSignInFake.allowsTracking = true;
    socialSignInFake.requestedPermissions = [];
  },
};

function getToken() {
  if (socialSignInFake.result instanceof Error) throw socialSignInFake.result;
  return socialSignInFake.result;
}

export const socialSignIn: SocialSignIn = {
  available: (provider) => provider === 'facebook' || device.os === 'ios',
  async apple() {
    const identityToken = getToken();
    return identityToken ? { identityToken, givenName: 'Ada', familyName: 'Wong' } : 'cancelled';
  },
  async facebook(permissions) {
    if (device.os === 'ios' && !socialSignInFake.allowsTracking) return 'trackingRefused';
    socialSignInFake.requestedPermissions.push(permissions);
    const accessToken = getToken();
    return accessToken ? { accessToken } : 'cancelled';
  },
};
