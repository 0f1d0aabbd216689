/** Keeps values across page reloads, for example when the browser restores a discarded tab. */
export interface PageMemory {
  /** Returns the value that was saved before the page reload. Each value is returned only once. */
  take(key: string): unknown;
  /** Saves a value, which must be JSON-serialisable. */
  save(key: string, value: unknown): void;
  remove(key: string): void;
}
