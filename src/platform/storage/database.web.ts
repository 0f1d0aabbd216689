type StoreName = 'documents' | 'credentials' | 'keys';

let databasePromise: Promise<IDBDatabase> | null = null;

function toPromise<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('The browser denied access to its storage'));
  });
}

function openDatabase(): Promise<IDBDatabase> {
  databasePromise ??= (async () => {
    const request = indexedDB.open('shop', 1);
    request.onupgradeneeded = () => {
      for (const storeName of ['documents', 'credentials', 'keys'])
        request.result.createObjectStore(storeName);
    };
    const database = await toPromise(request);
    // Browsers close the database when the customer clears the site's data. The next call opens it again.
    database.onclose = clearDatabasePromise;
    database.onversionchange = () => {
      database.close();
      clearDatabasePromise();
    };
    return database;
  })();
  databasePromise.catch(clearDatabasePromise);
  return databasePromise;
}

function clearDatabasePromise() {
  databasePromise = null;
}

/** Runs `operation` in a transaction, and waits until the transaction is complete. */
async function runTransaction<T>(
  storeName: StoreName,
  mode: IDBTransactionMode,
  operation: (store: IDBObjectStore) => Promise<T>,
): Promise<T> {
  const transaction = (await openDatabase()).transaction(storeName, mode);
  const completionPromise = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () =>
      reject(transaction.error ?? new Error('The browser denied access to its storage'));
  });
  const [result] = await Promise.all([operation(transaction.objectStore(storeName)), completionPromise]);
  return result;
}

export const readValue = <T>(storeName: StoreName, key: string): Promise<T | undefined> =>
  runTransaction(storeName, 'readonly', (store) => toPromise(store.get(key)));

/** Commits the change immediately, so that it is kept even if the page closes right afterwards. */
const commitChange = (storeName: StoreName, createRequest: (store: IDBObjectStore) => IDBRequest) =>
  runTransaction(storeName, 'readwrite', (store) => {
    const resultPromise = toPromise(createRequest(store));
    store.transaction.commit();
    return resultPromise;
  });

export const writeValue = (storeName: StoreName, key: string, value: unknown) =>
  commitChange(storeName, (store) => store.put(value, key));

export const deleteValue = (storeName: StoreName, key: string) =>
  commitChange(storeName, (store) => store.delete(key));

/**
 * Stores the value unless the key already has a value, for example from another tab. Returns the stored
 * value.
 */
export const writeIfMissing = <T>(storeName: StoreName, key: string, value: T): Promise<T> =>
  runTransaction(storeName, 'readwrite', async (store) => {
    const existingValue: T | undefined = await toPromise(store.get(key));
    if (existingValue === undefined) await toPromise(store.put(value, key));
    return existingValue ?? value;
  });
