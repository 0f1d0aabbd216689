import { deleteValue, readValue, writeIfMissing, writeValue } from './database.web';
import type { TextStore } from './types';

interface EncryptedText {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

/**
 * Returns the encryption key, and creates it on first use. The key is not extractable: scripts can use it but
 * cannot read it.
 */
async function getKey(): Promise<CryptoKey> {
  const existingKey = await readValue<CryptoKey>('keys', 'credentials');
  if (existingKey) return existingKey;
  const newKey = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  return writeIfMissing('keys', 'credentials', newKey);
}

export const encryptedStore: TextStore = {
  async get(name) {
    const encryptedText = await readValue<EncryptedText>('credentials', name);
    if (!encryptedText) return null;
    const decryptedData = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: encryptedText.iv },
      await getKey(),
      encryptedText.data,
    );
    return new TextDecoder().decode(decryptedData);
  },
  async set(name, text) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await getKey(),
      new TextEncoder().encode(text),
    );
    await writeValue('credentials', name, { iv, data });
  },
  remove: (name) => deleteValue('credentials', name),
};
