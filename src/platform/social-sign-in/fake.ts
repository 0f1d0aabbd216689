import { device } from '../device';
import type { SocialSignIn } from './types';

export const socialSignInFake = {
  /** The account at the provider with which the person signs in; null when they cancel. */
  result: 'test-customer' as string | null | Error,
  askedPermissions: [] as string[][],
  /** What the person answers when an iPhone asks whether the application may track. */
  allowsTracking: true,
  reset() {
    socialSignInFake.result = 'test-customer';
    socialSignInFake.allowsTracking = true;
    socialSignInFake.askedPermissions = [];
  },
};

function account() {
  if (socialSignInFake.result instanceof Error) throw socialSignInFake.result;
  return socialSignInFake.result;
}

export const socialSignIn: SocialSignIn = {
  available: (provider) => provider === 'facebook' || device.os === 'ios',
  async apple() {
    const identityToken = account();
    return identityToken ? { identityToken, givenName: 'Ada', familyName: 'Wong' } : 'cancelled';
  },
  async facebook(permissions) {
    if (device.os === 'ios' && !socialSignInFake.allowsTracking) return 'trackingRefused';
    socialSignInFake.askedPermissions.push(permissions);
    const accessToken = account();
    return accessToken ? { accessToken } : 'cancelled';
  },
};
