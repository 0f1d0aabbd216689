import { device } from '../device';
import type { SocialSignIn } from './types';

export const socialSignInFake = {
  /** The account at the provider with which the person signs in; null when they cancel. */
  answer: 'test-customer' as string | null | Error,
  askedPermissions: [] as string[][],
  reset() {
    socialSignInFake.answer = 'test-customer';
    socialSignInFake.askedPermissions = [];
  },
};

function account() {
  if (socialSignInFake.answer instanceof Error) throw socialSignInFake.answer;
  return socialSignInFake.answer;
}

export const socialSignIn: SocialSignIn = {
  available: (provider) => provider === 'facebook' || device.os === 'ios',
  async apple() {
    const identityToken = account();
    return identityToken ? { identityToken, givenName: 'Ada', familyName: 'Wong' } : 'cancelled';
  },
  async facebook(permissions) {
    socialSignInFake.askedPermissions.push(permissions);
    const accessToken = account();
    return accessToken ? { accessToken } : 'cancelled';
  },
};
