import { getRandomValues, randomUUID } from 'expo-crypto';

// The script engine of phones has no secure random source of its own, and libraries look for the standard one.
if (!globalThis.crypto?.getRandomValues) {
  Object.defineProperty(globalThis, 'crypto', {
    configurable: true,
    value: { ...globalThis.crypto, getRandomValues, randomUUID },
  });
}
