import { ask } from '../alert/queue';
import { trialServerUrl } from '../trial';
import type { ApplePay, Outcome, Payments } from './types';
import { NOT_AVAILABLE, noApplePay, noWallet } from './unavailable';

const ENDINGS: { button: string; outcome: string; answer: Outcome }[] = [
  { button: 'Pay', outcome: 'paid', answer: { result: 'done' } },
  { button: 'Decline', outcome: 'failed', answer: { result: 'failed', message: 'Your card was declined.' } },
  { button: 'Cancel', outcome: 'cancelled', answer: { result: 'cancelled' } },
];

/** A browser has no card sheet; a trial build simulates one against the shop server. */
export const payments: Payments = {
  available: trialServerUrl !== '',
  async paySheet({ clientSecret, merchantName, amount }) {
    if (!trialServerUrl) return { result: 'failed', message: NOT_AVAILABLE };
    const { button } = await ask({
      title: 'Simulated card sheet',
      message: `${merchantName}: ${amount}`,
      buttons: ENDINGS.map((ending) => ending.button),
    });
    const { outcome, answer } = ENDINGS[button]!;
    const reply = await fetch(`${trialServerUrl}/dev/payments/settle`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Accept: 'application/json' },
      body: JSON.stringify({ client_secret: clientSecret, outcome }),
    }).catch(() => undefined);
    if (reply?.ok || answer.result !== 'done') return answer;
    return { result: 'failed', message: 'The shop server did not take the payment.' };
  },
  needsRestart: () => false,
  ignoreReturnLinks: (listener) => listener,
  alipay: noWallet,
  wechatPay: noWallet,
};

export const applePay: ApplePay = noApplePay;
