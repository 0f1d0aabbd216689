/**
 * Reads give `null` where nothing can be read, unless `orFail` asks to tell a failure from nothing stored. Writes
 * fail with an `Error`, and those of one key keep their order.
 */
export interface TextStore {
  get(key: string, options?: { orFail?: boolean }): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface Storage {
  /** Small values. */
  values: TextStore;
  /** Long texts, up to megabytes. */
  documents: TextStore;
  /** Secrets, encrypted wherever the device can. */
  credentials: TextStore;
}
