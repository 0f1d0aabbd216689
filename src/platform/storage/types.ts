/**
 * Stores strings by key. If a string cannot be read, `get` returns `null`, or rejects if `throwOnError` is
 * set. Failed writes reject with an `Error`. Writes run in the order in which they were called.
 */
export interface TextStore {
  get(key: string, options?: { throwOnError?: boolean }): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface Storage {
  /** Stores small values. */
  values: TextStore;
  /** Stores long strings of up to several megabytes. */
  documents: TextStore;
  /** Stores secrets, and encrypts them if the device supports it. */
  credentials: TextStore;
}
