import type { Facebook, Firebase } from './types';

/** In development, logs the events that a phone would send. Browsers send no analytics. */
function logToConsole(name: string, params: object = {}) {
  if (!__DEV__) return;
  const secretKeyPattern = /phone|token|password/i;
  console.debug(
    `[analytics] ${name}`,
    JSON.stringify(params, (key, value) => (secretKeyPattern.test(key) ? undefined : value)),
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
