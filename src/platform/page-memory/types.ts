/** State that survives a page reload, such as when a browser restores a discarded tab. */
export interface PageMemory {
  /** Returns the value that was saved before the page reloaded. Each value is returned only once. */
  take(key: string): unknown;
  /** Accepts only values that can be converted to JSON. */
  keep(key: string, value: unknown): void;
  forget(key: string): void;
}
