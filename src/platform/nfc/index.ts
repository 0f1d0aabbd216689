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
 * Milliseconds until the reader stops after it has read a tag. If it stopped immediately on Android, the
 * system would handle the tag, which may still be in range. On iOS, the caller has to set its success message
 * before the NFC sheet closes.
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
    // Ignore errors, because the NFC sheet may already have closed.
    await (await loadLibrary()).default.setAlertMessage(message).catch(() => {});
  },

  async cancel() {
    // Wait for the library. A read that was just requested starts only after the library has loaded.
    await loadLibrary().catch(() => {});
    // After reading a tag, the reader stops by itself.
    if (!hasReadTag) stopReading?.();
  },

  async openSettings() {
    await (await loadLibrary()).default.goToNfcSetting();
  },
};
