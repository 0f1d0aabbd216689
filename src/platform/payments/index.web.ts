import { ask } from '../alert/queue';
import { trialServerUrl } from '../trial';
import type { ApplePay, Outcome, Payments } from './types';
import { NOT_AVAILABLE, unavailableApplePay, unavailableWallet } from './unavailable';

const SIMULATED_OUTCOMES: { button: string; outcome: string; sheetOutcome: Outcome }[] = [
  { button: 'Pay', outcome: 'paid', sheetOutcome: { result: 'done' } },
  {
    button: 'Decline',
    outcome: 'failed',
    sheetOutcome: { result: 'failed', message: 'Your card was declined.' },
  },
  { button: 'Cancel', outcome: 'cancelled', sheetOutcome: { result: 'cancelled' } },
];

/** Simulates Stripe's payment sheet in trial builds. Other browser builds don't support the sheet. */
export const payments: Payments = {
  available: trialServerUrl !== '',
  async paySheet({ clientSecret, merchantName, amount }) {
    if (!trialServerUrl) return { result: 'failed', message: NOT_AVAILABLE };
    const { button } = await ask({
      title: 'Simulated payment sheet',
      message: `${merchantName}: ${amount}`,
      buttons: SIMULATED_OUTCOMES.map((item) => item.button),
    });
    const { outcome, sheetOutcome } = SIMULATED_OUTCOMES[button]!;
    const response = await fetch(`${trialServerUrl}/dev/payments/settle`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Accept: 'application/json' },
      body: JSON.stringify({ client_secret: clientSecret, outcome }),
    }).catch(() => undefined);
    if (response?.ok || sheetOutcome.result !== 'done') return sheetOutcome;
    return { result: 'failed', message: 'The shop server did not take the payment.' };
  },
  needsRestart: () => false,
  ignoreReturnLinks: (listener) => listener,
  alipay: unavailableWallet,
  wechatPay: unavailableWallet,
};

export const applePay: ApplePay = unavailableApplePay;
