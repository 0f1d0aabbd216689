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
 * Milliseconds between reading a tag and stopping the reader. On Android, the delay prevents the system from
 * handling the tag, which may still be in range. On iOS, stopping the reader closes the NFC sheet, so callers
 * have to set their success message as soon as `readTag` resolves.
 */
const STOP_DELAY = Platform.OS === 'android' ? 1000 : 0;

let stopCurrentRead: (() => void) | undefined;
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
    stopCurrentRead?.();
    hasReadTag = false;
    return new Promise((resolve, reject) => {
      const stopRead = () => {
        if (stopCurrentRead !== stopRead) return;
        stopCurrentRead = undefined;
        manager.setEventListener(NfcEvents.DiscoverTag, null);
        manager.setEventListener(NfcEvents.SessionClosed, null);
        manager.unregisterTagEvent().catch(() => {});
        resolve(null);
      };
      stopCurrentRead = stopRead;
      manager.setEventListener(NfcEvents.DiscoverTag, (tag: TagEvent) => {
        resolve(toRecords(tag));
        hasReadTag = true;
        setTimeout(stopRead, STOP_DELAY);
      });
      manager.setEventListener(NfcEvents.SessionClosed, stopRead);
      manager.registerTagEvent({ alertMessage }).catch((error) => {
        reject(error);
        stopRead();
      });
    });
  },

  async setMessage(message) {
    // Ignore the error that this throws if the NFC sheet has already closed.
    await (await loadLibrary()).default.setAlertMessage(message).catch(() => {});
  },

  async cancel() {
    // Wait for the library first, because a pending `readTag` call starts the reader only after the library
    // has loaded.
    await loadLibrary().catch(() => {});
    // Do nothing if a tag has been read, because the reader then stops by itself.
    if (!hasReadTag) stopCurrentRead?.();
  },

  async openSettings() {
    await (await loadLibrary()).default.goToNfcSetting();
  },
};
