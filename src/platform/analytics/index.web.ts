import type { Facebook, Firebase } from './types';

/** The browser sends nothing; in development its console shows what a phone would send. */
function show(name: string, params: object = {}) {
  if (!__DEV__) return;
  const secret = /phone|token|password/i;
  console.debug(
    `[analytics] ${name}`,
    JSON.stringify(params, (key, value) => (secret.test(key) ? undefined : value)),
  );
}

export const firebase: Firebase = {
  enable: async () => {},
  log: async (event, params) => show(event, params),
};

export const facebook: Facebook = {
  logEvent: (name, value, params) => show(name, { value, ...params }),
  logPurchase: (amount, currency, params) => show('purchase', { amount, currency, ...params }),
  setUserId: () => {},
};
