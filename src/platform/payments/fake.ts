import type { ApplePay, Outcome, Payments } from './types';

const createInitialState = () => ({
  /** The outcome that the payment sheet and Apple Pay return. */
  outcome: { result: 'done' } as Outcome,
  /** The error that wallet payments reject with, if any. */
  walletError: undefined as unknown,
  /** All payment requests in order, and the argument of each call to Apple Pay's `finish`. */
  requests: [] as unknown[],
});

export const paymentsFake = {
  ...createInitialState(),
  reset() {
    Object.assign(paymentsFake, createInitialState());
  },
};

function recordRequest(request: unknown) {
  paymentsFake.requests.push(request);
  return paymentsFake.outcome;
}

const fakeWallet = {
  available: true,
  async pay(request: unknown) {
    recordRequest(request);
    if (paymentsFake.walletError) throw paymentsFake.walletError;
  },
};

export const payments: Payments = {
  available: true,
  paySheet: async (request) => recordRequest(request),
  needsRestart: () => false,
  ignoreReturnLinks: (listener) => listener,
  alipay: fakeWallet,
  wechatPay: fakeWallet,
};

export const applePay: ApplePay = {
  available: true,
  requestToken: async (merchantId, order) => ({
    ...recordRequest({ merchantId, ...order }),
    token: 'dG9rZW4=',
  }),
  finish: async (accepted) => void recordRequest(accepted),
};
