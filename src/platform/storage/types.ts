/** Reads give `null` where nothing can be read; writes fail with an `Error`. Writes of one key keep their order. */
export interface TextStore {
  get(key: string): Promise<string | null>;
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
