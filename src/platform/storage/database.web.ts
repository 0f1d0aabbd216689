type Shelf = 'documents' | 'credentials' | 'keys';

let opened: Promise<IDBDatabase> | null = null;

function settle<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('The browser refused its storage'));
  });
}

function open(): Promise<IDBDatabase> {
  opened ??= (async () => {
    const request = indexedDB.open('shop', 1);
    request.onupgradeneeded = () => {
      for (const shelf of ['documents', 'credentials', 'keys']) request.result.createObjectStore(shelf);
    };
    const database = await settle(request);
    // Browsers close it when the person clears the site's data; the next call opens it anew.
    database.onclose = forget;
    database.onversionchange = () => {
      database.close();
      forget();
    };
    return database;
  })();
  opened.catch(forget);
  return opened;
}

function forget() {
  opened = null;
}

/** Runs requests in one transaction and waits until its result is on the disk. */
async function run<T>(
  shelf: Shelf,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => Promise<T>,
): Promise<T> {
  const transaction = (await open()).transaction(shelf, mode);
  const finished = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error ?? new Error('The browser refused its storage'));
  });
  const [result] = await Promise.all([work(transaction.objectStore(shelf)), finished]);
  return result;
}

export const read = <T>(shelf: Shelf, key: string): Promise<T | undefined> =>
  run(shelf, 'readonly', (store) => settle(store.get(key)));

/** A change that is committed at once is kept even when the page closes right after it. */
const change = (shelf: Shelf, request: (store: IDBObjectStore) => IDBRequest) =>
  run(shelf, 'readwrite', (store) => {
    const settled = settle(request(store));
    store.transaction.commit();
    return settled;
  });

export const write = (shelf: Shelf, key: string, value: unknown) =>
  change(shelf, (store) => store.put(value, key));

export const erase = (shelf: Shelf, key: string) => change(shelf, (store) => store.delete(key));

/** Stores a value unless there is one already, which another tab may just have written; gives what is there. */
export const writeFirst = <T>(shelf: Shelf, key: string, value: T): Promise<T> =>
  run(shelf, 'readwrite', async (store) => {
    const found: T | undefined = await settle(store.get(key));
    if (found === undefined) await settle(store.put(value, key));
    return found ?? value;
  });
