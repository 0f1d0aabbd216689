/** @jest-environment node */
import 'fake-indexeddb/auto';
import type { Storage } from './types';

jest.unmock('.');

/** A fake `localStorage` or `sessionStorage`. */
class FakeWebStorage {
  entries = new Map<string, string>();
  getItem = (key: string) => this.entries.get(key) ?? null;
  setItem = (key: string, text: string) => void this.entries.set(key, text);
  removeItem = (key: string) => void this.entries.delete(key);
}

const webStorages = { localStorage: new FakeWebStorage(), sessionStorage: new FakeWebStorage() };
Object.assign(globalThis, webStorages);

/** Reloads the module, as a page reload would. The stored data remains. */
function reloadStorage(): Storage {
  jest.resetModules();
  return require('.').storage;
}

describe.each(['values', 'documents', 'credentials'] as const)('%s', (name) => {
  it('persists writes and removals across page reloads', async () => {
    let store = reloadStorage()[name];
    const longText = '長い'.repeat(100_000);
    expect(await store.get('@ZQ:com.shop/store')).toBeNull();
    await Promise.all([
      store.set('@ZQ:com.shop/store', 'old'),
      store.set('@ZQ:com.shop/store', longText),
      store.set('b', ''),
    ]);
    store = reloadStorage()[name];
    expect(await store.get('@ZQ:com.shop/store')).toBe(longText);
    expect(await store.get('b')).toBe('');
    await store.remove('@ZQ:com.shop/store');
    await store.remove('never there');
    expect(await reloadStorage()[name].get('@ZQ:com.shop/store')).toBeNull();
  });

  it('returns null for reads and rejects writes if the browser denies access to its storage', async () => {
    const denyAccess = () => {
      throw new Error('SecurityError');
    };
    const spies = [
      jest.spyOn(indexedDB, 'open').mockImplementation(denyAccess),
      jest.spyOn(webStorages.localStorage, 'getItem').mockImplementation(denyAccess),
      jest.spyOn(webStorages.localStorage, 'setItem').mockImplementation(denyAccess),
    ];
    const store = reloadStorage()[name];
    expect(await store.get('a')).toBeNull();
    await expect(store.set('a', 'text')).rejects.toThrow('SecurityError');
    for (const spy of spies) spy.mockRestore();
    await store.set('a', 'text');
    expect(await store.get('a')).toBe('text');
  });
});

it('encrypts credentials before storing them', async () => {
  const putSpy = jest.spyOn(IDBObjectStore.prototype, 'put');
  await reloadStorage().credentials.set('token', 'secret');
  expect(putSpy).toHaveBeenCalled();
  expect(putSpy.mock.calls.some(([value]) => Buffer.from(value.data ?? '').includes('secret'))).toBe(false);
  expect(webStorages.localStorage.entries.size + webStorages.sessionStorage.entries.size).toBeLessThan(3);
});

it('keeps credentials only in `sessionStorage` if the browser does not support encryption', async () => {
  const { subtle } = crypto;
  Object.defineProperty(crypto, 'subtle', { configurable: true, value: undefined });
  await reloadStorage().credentials.set('token', 'secret');
  expect([...webStorages.sessionStorage.entries.values()]).toEqual(['secret']);
  expect(await reloadStorage().credentials.get('token')).toBe('secret');
  Object.defineProperty(crypto, 'subtle', { configurable: true, value: subtle });
});
