import { ask } from '../alert/queue';
import { trialServerUrl } from '../trial';
import type { SocialSignIn } from './types';

/**
 * Simulated Facebook accounts. The first account belongs to an existing customer of the shop server. The
 * second account is new, for testing registration and account linking.
 */
const TRIAL_ACCOUNTS = [
  { button: 'Continue as test customer', accessToken: 'test-customer' },
  { button: 'Continue as somebody new', accessToken: 'new-customer' },
];

export const socialSignIn: SocialSignIn = {
  available: (provider) => provider === 'facebook' && Boolean(trialServerUrl),

  async apple() {
    throw new Error('Sign in with Apple is not available in a browser.');
  },

  async facebook() {
    if (!trialServerUrl) throw new Error('Facebook sign-in is not available in a browser.');
    const { button } = await ask({
      title: 'Facebook',
      message: 'This trial build simulates the sign-in.',
      buttons: [...TRIAL_ACCOUNTS.map((account) => account.button), 'Cancel'],
    });
    const account = TRIAL_ACCOUNTS[button];
    return account ? { accessToken: account.accessToken } : 'cancelled';
  },
};
