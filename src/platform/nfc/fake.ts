import type { NdefRecord, Nfc } from './types';

const initial = () => ({
  state: 'ready' as Awaited<ReturnType<Nfc['state']>>,
  messages: [] as string[],
  settingsOpened: 0,
  /** Set while a tag is awaited. */
  reading: undefined as
    | { resolve: (records: NdefRecord[] | null) => void; reject: (error: Error) => void }
    | undefined,
});

export const nfcFake = {
  ...initial(),
  reset() {
    Object.assign(nfcFake, initial());
  },
};

export const nfc: Nfc = {
  state: async () => nfcFake.state,
  readTag(message) {
    nfcFake.messages.push(message);
    return new Promise<NdefRecord[] | null>((resolve, reject) => {
      nfcFake.reading = { resolve, reject };
    }).finally(() => {
      nfcFake.reading = undefined;
    });
  },
  setMessage: async (message) => void nfcFake.messages.push(message),
  cancel: async () => nfcFake.reading?.resolve(null),
  async openSettings() {
    nfcFake.settingsOpened += 1;
  },
};
