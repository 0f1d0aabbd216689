/**
 * Stores texts by key. If a text cannot be read, `get` returns `null`, or rejects if `throwOnError` is set.
 * Failed writes reject with an `Error`. Writes to the same key keep their order.
 */
export interface TextStore {
  get(key: string, options?: { throwOnError?: boolean }): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface Storage {
  /** Small values. */
  values: TextStore;
  /** Long texts of up to several megabytes. */
  documents: TextStore;
  /** Secrets, which are encrypted if the device supports it. */
  credentials: TextStore;
}
