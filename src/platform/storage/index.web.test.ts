/** @jest-environment node */
import 'fake-indexeddb/auto';
import type { Storage } from './types';

jest.unmock('.');

/** The part of the browser's key-value stores that is used. */
class Area {
  entries = new Map<string, string>();
  getItem = (key: string) => this.entries.get(key) ?? null;
  setItem = (key: string, text: string) => void this.entries.set(key, text);
  removeItem = (key: string) => void this.entries.delete(key);
}

const areas = { localStorage: new Area(), sessionStorage: new Area() };
Object.assign(globalThis, areas);

/** The page as it is after a reload: its modules are new, what it stored is not. */
function reload(): Storage {
  jest.resetModules();
  return require('.').storage;
}

describe.each(['values', 'documents', 'credentials'] as const)('%s', (name) => {
  it('keeps, replaces and removes texts across reloads', async () => {
    let store = reload()[name];
    const long = '長い'.repeat(100_000);
    expect(await store.get('@ZQ:com.shop/store')).toBeNull();
    await Promise.all([
      store.set('@ZQ:com.shop/store', 'old'),
      store.set('@ZQ:com.shop/store', long),
      store.set('b', ''),
    ]);
    store = reload()[name];
    expect(await store.get('@ZQ:com.shop/store')).toBe(long);
    expect(await store.get('b')).toBe('');
    await store.remove('@ZQ:com.shop/store');
    await store.remove('never there');
    expect(await reload()[name].get('@ZQ:com.shop/store')).toBeNull();
  });

  it('reads nothing and fails to write where the browser refuses storage', async () => {
    const refuse = () => {
      throw new Error('SecurityError');
    };
    const refusals = [
      jest.spyOn(indexedDB, 'open').mockImplementation(refuse),
      jest.spyOn(areas.localStorage, 'getItem').mockImplementation(refuse),
      jest.spyOn(areas.localStorage, 'setItem').mockImplementation(refuse),
    ];
    const store = reload()[name];
    expect(await store.get('a')).toBeNull();
    await expect(store.set('a', 'text')).rejects.toThrow('SecurityError');
    for (const refusal of refusals) refusal.mockRestore();
    await store.set('a', 'text');
    expect(await store.get('a')).toBe('text');
  });
});

it('never writes a secret in the clear', async () => {
  const written = jest.spyOn(IDBObjectStore.prototype, 'put');
  await reload().credentials.set('token', 'secret');
  expect(written).toHaveBeenCalled();
  expect(written.mock.calls.some(([value]) => Buffer.from(value.data ?? '').includes('secret'))).toBe(false);
  expect(areas.localStorage.entries.size + areas.sessionStorage.entries.size).toBeLessThan(3);
});

it('keeps secrets for the session alone where the browser offers no encryption', async () => {
  const { subtle } = crypto;
  Object.defineProperty(crypto, 'subtle', { configurable: true, value: undefined });
  await reload().credentials.set('token', 'secret');
  expect([...areas.sessionStorage.entries.values()]).toEqual(['secret']);
  expect(await reload().credentials.get('token')).toBe('secret');
  Object.defineProperty(crypto, 'subtle', { configurable: true, value: subtle });
});
