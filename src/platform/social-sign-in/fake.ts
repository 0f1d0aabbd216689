import { device } from '../device';
import type { SocialSignIn } from './types';

export const socialSignInFake = {
  /** The customer's account at the provider, or null if the customer cancels the sign-in. */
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

function getAccount() {
  if (socialSignInFake.result instanceof Error) throw socialSignInFake.result;
  return socialSignInFake.result;
}

export const socialSignIn: SocialSignIn = {
  available: (provider) => provider === 'facebook' || device.os === 'ios',
  async apple() {
    const identityToken = getAccount();
    return identityToken ? { identityToken, givenName: 'Ada', familyName: 'Wong' } : 'cancelled';
  },
  async facebook(permissions) {
    if (device.os === 'ios' && !socialSignInFake.allowsTracking) return 'trackingRefused';
    socialSignInFake.requestedPermissions.push(permissions);
    const accessToken = getAccount();
    return accessToken ? { accessToken } : 'cancelled';
  },
};
