import { ask } from '../alert/queue';
import { trialServerUrl } from '../trial';
import type { Nfc } from './types';

const nothing = async () => {};

/** A browser has no reader. A trial build simulates one when local storage has "trial.nfc" set to "ready" or "off". */
export const nfc: Nfc = {
  async state() {
    try {
      const state = trialServerUrl && localStorage.getItem('trial.nfc');
      return state === 'ready' || state === 'off' ? state : 'none';
    } catch {
      return 'none';
    }
  },
  async readTag(message) {
    if (!trialServerUrl) return null;
    const { button, text } = await ask({
      title: 'NFC',
      message,
      field: 'Link on the tag',
      buttons: ['Read', 'Cancel'],
    });
    return button === 0 ? [{ type: 'U', payload: [0, ...new TextEncoder().encode(text)] }] : null;
  },
  setMessage: nothing,
  cancel: nothing,
  openSettings: nothing,
};
