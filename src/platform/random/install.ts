import { getRandomValues, randomUUID } from 'expo-crypto';

// Hermes has no `crypto.getRandomValues`, but libraries expect it. Provide Expo's implementation.
if (!globalThis.crypto?.getRandomValues) {
  Object.defineProperty(globalThis, 'crypto', {
    configurable: true,
    value: { ...globalThis.crypto, getRandomValues, randomUUID },
  });
}
