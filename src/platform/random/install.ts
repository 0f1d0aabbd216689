import { getRandomValues, randomUUID } from 'expo-crypto';

// Libraries expect `crypto.getRandomValues`, which Hermes lacks. Provide Expo's implementation.
if (!globalThis.crypto?.getRandomValues) {
  Object.defineProperty(globalThis, 'crypto', {
    configurable: true,
    value: { ...globalThis.crypto, getRandomValues, randomUUID },
  });
}
