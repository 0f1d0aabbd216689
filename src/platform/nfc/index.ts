import { Platform } from 'react-native';
import type { TagEvent } from 'react-native-nfc-manager';
import type { NdefRecord, Nfc } from './types';

const loadLibrary = () => import('react-native-nfc-manager');

const toRecords = ({ ndefMessage }: TagEvent): NdefRecord[] =>
  (ndefMessage ?? []).map(({ payload, type }) => ({
    payload: payload ?? [],
    type: Array.isArray(type) ? String.fromCharCode(...type) : type,
  }));

/**
 * Milliseconds until the reader stops after a tag. On Android, the system would otherwise handle a tag that
 * is still in reach. On iOS, the caller has to set its success message before the sheet closes.
 */
const STOP_DELAY = Platform.OS === 'android' ? 1000 : 0;

let stopReading: (() => void) | undefined;
let hasReadTag = false;

export const nfc: Nfc = {
  async state() {
    try {
      const { default: manager } = await loadLibrary();
      if (!(await manager.isSupported())) return 'none';
      await manager.start();
      return (await manager.isEnabled()) ? 'ready' : 'off';
    } catch {
      return 'none';
    }
  },

  async readTag(alertMessage) {
    const { default: manager, NfcEvents } = await loadLibrary();
    stopReading?.();
    hasReadTag = false;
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
        resolve(toRecords(tag));
        hasReadTag = true;
        setTimeout(stop, STOP_DELAY);
      });
      manager.setEventListener(NfcEvents.SessionClosed, stop);
      manager.registerTagEvent({ alertMessage }).catch((error) => {
        reject(error);
        stop();
      });
    });
  },

  async setMessage(message) {
    // The sheet may already have closed.
    await (await loadLibrary()).default.setAlertMessage(message).catch(() => {});
  },

  async cancel() {
    // Wait for the library, because a read that was just requested starts only after it has loaded.
    await loadLibrary().catch(() => {});
    // After a tag, the reader stops by itself.
    if (!hasReadTag) stopReading?.();
  },

  async openSettings() {
    await (await loadLibrary()).default.goToNfcSetting();
  },
};
