import type { Facebook, Firebase, FirebaseEvent } from './types';

type Call =
  | { to: 'firebase'; event: FirebaseEvent; params: object }
  | { to: 'facebook'; event: string; value: number; params?: object; currency?: string }
  | { to: 'facebook'; userId: string | null };

const initial = () => ({
  calls: [] as Call[],
  /** How often collection was switched on. */
  enabled: 0,
  /** What Firebase refuses events with. */
  failure: null as Error | null,
});

export const analyticsFake = {
  ...initial(),
  reset: () => Object.assign(analyticsFake, initial()),
};

const record = (call: Call) => void analyticsFake.calls.push(call);

export const firebase: Firebase = {
  async enable() {
    analyticsFake.enabled += 1;
  },
  async log(event, params) {
    if (analyticsFake.failure) throw analyticsFake.failure;
    record({ to: 'firebase', event, params });
  },
};

export const facebook: Facebook = {
  logEvent: (event, value, params) => record({ to: 'facebook', event, value, params }),
  logPurchase: (value, currency, params) =>
    record({ to: 'facebook', event: 'purchase', value, currency, params }),
  setUserId: (userId) => record({ to: 'facebook', userId }),
};
