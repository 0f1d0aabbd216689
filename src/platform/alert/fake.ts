import { alertQueue } from './queue';
import type { Alert, ShowAlert } from './types';

export { setDefaultButton } from './default-button';
export { alertQueue, ask } from './queue';

let shown: Alert[] = [];

export const showAlert: ShowAlert = (alert) => {
  shown.push(alert);
};

export const alertFake = {
  /** All alerts since the last reset, answered ones included. */
  get shown(): readonly Alert[] {
    return shown;
  },
  /** Presses a button of the latest alert. */
  press(text: string) {
    const button = shown.at(-1)?.buttons?.find((one) => one.text === text);
    if (!button) throw new Error(`No alert with a button "${text}"`);
    button.onPress?.();
  },
  reset() {
    shown = [];
    while (alertQueue.current()) alertQueue.answer(0);
  },
};
