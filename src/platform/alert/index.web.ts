import { getDefaultButtonText } from './default-button';
import { ask } from './queue';
import type { ShowAlert } from './types';

export { setDefaultButtonText } from './default-button';
export { alertQueue, ask } from './queue';

export const showAlert: ShowAlert = async ({ title, message, buttons = [] }) => {
  const buttonTexts = buttons.length ? buttons.map(({ text }) => text) : [getDefaultButtonText()];
  const { button } = await ask({ title, message, buttons: buttonTexts });
  // Call the handler after the alert has closed, because it may navigate or show another alert.
  buttons[button]?.onPress?.();
};
