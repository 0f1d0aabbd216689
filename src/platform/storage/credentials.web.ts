import { erase, read, write, writeFirst } from './database.web';
import type { TextStore } from './types';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

/** The key is not extractable: scripts of this origin can use it but cannot read it. */
async function key(): Promise<CryptoKey> {
  const found = await read<CryptoKey>('keys', 'credentials');
  if (found) return found;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  return writeFirst('keys', 'credentials', made);
}

export const encrypted: TextStore = {
  async get(name) {
    const sealed = await read<Sealed>('credentials', name);
    if (!sealed) return null;
    const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, await key(), sealed.data);
    return new TextDecoder().decode(data);
  },
  async set(name, text) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await key(),
      new TextEncoder().encode(text),
    );
    await write('credentials', name, { iv, data });
  },
  remove: (name) => erase('credentials', name),
};
