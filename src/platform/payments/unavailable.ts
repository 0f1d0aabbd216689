import type { ApplePay } from './types';

export const NOT_AVAILABLE = 'This payment method is not available on this device.';

/** A placeholder for wallets that have no maintained SDK. */
export const unavailableWallet = { available: false, pay: () => Promise.reject(new Error(NOT_AVAILABLE)) };

export const unavailableApplePay: ApplePay = {
  available: false,
  requestToken: async () => ({ result: 'failed', message: NOT_AVAILABLE }),
  finish: async () => {},
};
