/*
 * Simulates the NFC reader in memory: tests choose the state, settle `pendingRead` to imitate a
 * tag or an error, and inspect the recorded messages.
 */
import type { NdefRecord, Nfc } from './types';

const createInitialState = () => ({
  state: 'ready' as Awaited<ReturnType<Nfc['state']>>,
  messages: [] as string[],
  settingsOpenCount: 0,
  /** The callbacks that settle the current `readTag` call. Undefined while the reader is off. */
  pendingRead: undefined as
    | { resolve: (records: NdefRecord[] | null) => void; reject: (error: Error) => void }
    | undefined,
});

export const nfcFake = {
  ...createInitialState(),
  reset() {
    // Keeps the same object, so existing imports stay valid, and gives it a new `messages` array.
    Object.assign(nfcFake, createInitialState());
  },
};

export const nfc: Nfc = {
  state: async () => nfcFake.state,
  readTag(message) {
    nfcFake.messages.push(message);
    return new Promise<NdefRecord[] | null>((resolve, reject) => {
      nfcFake.pendingRead = { resolve, reject };
    }).finally(() => {
      // Runs after success and failure alike, so a later `cancel` has nothing to resolve.
      nfcFake.pendingRead = undefined;
    });
  },
  setMessage: async (message) => void nfcFake.messages.push(message),
  cancel: async () => nfcFake.pendingRead?.resolve(null),
  async openSettings() {
    nfcFake.settingsOpenCount += 1;
  },
};
