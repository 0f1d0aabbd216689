import { alertQueue } from './queue';
import type { Alert, ShowAlert } from './types';

export { setDefaultButtonText } from './default-button';
export { alertQueue, ask } from './queue';

let alerts: Alert[] = [];

export const showAlert: ShowAlert = (alert) => {
  alerts.push(alert);
};

export const alertFake = {
  /** All alerts since the last reset, including those that were answered. */
  get alerts(): readonly Alert[] {
    return alerts;
  },
  /** Presses a button of the latest alert. */
  press(text: string) {
    const button = alerts.at(-1)?.buttons?.find((item) => item.text === text);
    if (!button) throw new Error(`No alert with a button "${text}"`);
    button.onPress?.();
  },
  reset() {
    alerts = [];
    while (alertQueue.current()) alertQueue.answer(0);
  },
};
