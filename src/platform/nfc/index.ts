import type { TagEvent } from 'react-native-nfc-manager';
import type { NdefRecord, Nfc } from './types';

const load = () => import('react-native-nfc-manager');

const recordsOf = ({ ndefMessage }: TagEvent): NdefRecord[] =>
  (ndefMessage ?? []).map(({ payload, type }) => ({
    payload: payload ?? [],
    type: Array.isArray(type) ? String.fromCharCode(...type) : type,
  }));

let stopReading: (() => void) | undefined;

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
        // Deferred, so that the caller's success message reaches the iOS sheet before it closes.
        setTimeout(stop);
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
    stopReading?.();
  },

  async openSettings() {
    await (await load()).default.goToNfcSetting();
  },
};
