import type { Facebook, Firebase, FirebaseEvent } from './types';

type AnalyticsCall =
  | { to: 'firebase'; event: FirebaseEvent; params: object }
  | { to: 'facebook'; event: string; value: number; params?: object; currency?: string }
  | { to: 'facebook'; userId: string | null };

const createInitialState = () => ({
  calls: [] as AnalyticsCall[],
  /** How many times data collection was enabled. */
  enableCount: 0,
  /** If set, Firebase rejects events with this error. */
  failure: null as Error | null,
});

export const analyticsFake = {
  ...createInitialState(),
  reset: () => Object.assign(analyticsFake, createInitialState()),
};

const recordCall = (call: AnalyticsCall) => void analyticsFake.calls.push(call);

export const firebase: Firebase = {
  async enable() {
    analyticsFake.enableCount += 1;
  },
  async log(event, params) {
    if (analyticsFake.failure) throw analyticsFake.failure;
    recordCall({ to: 'firebase', event, params });
  },
};

export const facebook: Facebook = {
  logEvent: (event, value, params) => recordCall({ to: 'facebook', event, value, params }),
  logPurchase: (value, currency, params) =>
    recordCall({ to: 'facebook', event: 'purchase', value, currency, params }),
  setUserId: (userId) => recordCall({ to: 'facebook', userId }),
};
