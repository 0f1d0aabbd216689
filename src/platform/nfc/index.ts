import { Platform } from 'react-native';
import type { TagEvent } from 'react-native-nfc-manager';
import type { NdefRecord, Nfc } from './types';

const load = () => import('react-native-nfc-manager');

const recordsOf = ({ ndefMessage }: TagEvent): NdefRecord[] =>
  (ndefMessage ?? []).map(({ payload, type }) => ({
    payload: payload ?? [],
    type: Array.isArray(type) ? String.fromCharCode(...type) : type,
  }));

/**
 * How long the reader stays on after a tag. Android hands a tag that still lies there to the system otherwise, and the
 * sheet of iOS must not close before it has the caller's success message.
 */
const AFTER_TAG = Platform.OS === 'android' ? 1000 : 0;

let stopReading: (() => void) | undefined;
let hasRead = false;

export const nfc: Nfc = {
  async state() {
    try {
      const { default: manager } = await load();
      if (!(await manager.isSupported())) return 'none';
      await manager.start();
      return (await manager.isEnabled()) ? 'ready' : 'off';
    } catch {
      return 'none';
    }
  },

  async readTag(alertMessage) {
    const { default: manager, NfcEvents } = await load();
    stopReading?.();
    hasRead = false;
    return new Promise((resolve, reject) => {
      const stop = () => {
        if (stopReading !== stop) return;
        stopReading = undefined;
        manager.setEventListener(NfcEvents.DiscoverTag, null);
        manager.setEventListener(NfcEvents.SessionClosed, null);
        manager.unregisterTagEvent().catch(() => {});
        resolve(null);
      };
      stopReading = stop;
      manager.setEventListener(NfcEvents.DiscoverTag, (tag: TagEvent) => {
        resolve(recordsOf(tag));
        hasRead = true;
        setTimeout(stop, AFTER_TAG);
      });
      manager.setEventListener(NfcEvents.SessionClosed, stop);
      manager.registerTagEvent({ alertMessage }).catch((error) => {
        reject(error);
        stop();
      });
    });
  },

  async setMessage(message) {
    // The sheet may have closed already.
    await (await load()).default.setAlertMessage(message).catch(() => {});
  },

  async cancel() {
    // A read that was just requested starts only after the library has loaded.
    await load().catch(() => {});
    // After a tag the reader stops by itself.
    if (!hasRead) stopReading?.();
  },

  async openSettings() {
    await (await load()).default.goToNfcSetting();
  },
};
