import type { ApplePay, Outcome, Payments } from './types';

const initialState = () => ({
  /** How the card sheet and Apple Pay end. */
  outcome: { result: 'done' } as Outcome,
  /** What the wallets' SDKs reject with. */
  walletError: undefined as unknown,
  /** What was handed to the device, in order; a boolean is the verdict on an Apple Pay token. */
  requests: [] as unknown[],
});

export const paymentsFake = {
  ...initialState(),
  reset() {
    Object.assign(paymentsFake, initialState());
  },
};

function record(request: unknown) {
  paymentsFake.requests.push(request);
  return paymentsFake.outcome;
}

const wallet = {
  available: true,
  async pay(request: unknown) {
    record(request);
    if (paymentsFake.walletError) throw paymentsFake.walletError;
  },
};

export const payments: Payments = {
  available: true,
  paySheet: async (request) => record(request),
  needsRestart: () => false,
  ignoreReturnLinks: (listener) => listener,
  alipay: wallet,
  wechatPay: wallet,
};

export const applePay: ApplePay = {
  available: true,
  requestToken: async (merchantId, order) => ({ ...record({ merchantId, ...order }), token: 'dG9rZW4=' }),
  finish: async (accepted) => void record(accepted),
};
