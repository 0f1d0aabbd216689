import { defaultButton } from './default-button';
import { ask } from './queue';
import type { ShowAlert } from './types';

export { setDefaultButton } from './default-button';
export { alertQueue, ask } from './queue';

export const showAlert: ShowAlert = async ({ title, message, buttons = [] }) => {
  const texts = buttons.length ? buttons.map(({ text }) => text) : [defaultButton()];
  const { button } = await ask({ title, message, buttons: texts });
  // The alert has closed by now: the handler may navigate or show the next one.
  buttons[button]?.onPress?.();
};
