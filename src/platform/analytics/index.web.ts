import type { Facebook, Firebase } from './types';

/** Logs what a phone would send, but only in development. Browsers send no analytics. */
function logToConsole(name: string, params: object = {}) {
  if (!__DEV__) return;
  const secretKeys = /phone|token|password/i;
  console.debug(
    `[analytics] ${name}`,
    JSON.stringify(params, (key, value) => (secretKeys.test(key) ? undefined : value)),
  );
}

export const firebase: Firebase = {
  enable: async () => {},
  log: async (event, params) => logToConsole(event, params),
};

export const facebook: Facebook = {
  logEvent: (name, value, params) => logToConsole(name, { value, ...params }),
  logPurchase: (amount, currency, params) => logToConsole('purchase', { amount, currency, ...params }),
  setUserId: () => {},
};
