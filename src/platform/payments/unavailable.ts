import type { ApplePay } from './types';

export const NOT_AVAILABLE = 'This payment method is not available on this device.';

/** For the wallets that have no maintained SDK to install. */
export const noWallet = { available: false, pay: () => Promise.reject(new Error(NOT_AVAILABLE)) };

export const noApplePay: ApplePay = {
  available: false,
  requestToken: async () => ({ result: 'failed', message: NOT_AVAILABLE }),
  finish: async () => {},
};
