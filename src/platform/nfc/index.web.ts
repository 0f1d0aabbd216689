import { ask } from '../alert/queue';
import { trialServerUrl } from '../trial';
import type { Nfc } from './types';

const doNothing = async () => {};

/**
 * Browsers have no NFC reader. Trial builds simulate one if the `localStorage` item "trial.nfc" is "ready" or
 * "off".
 */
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
  setMessage: doNothing,
  cancel: doNothing,
  openSettings: doNothing,
};
