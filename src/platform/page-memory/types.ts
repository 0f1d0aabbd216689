/** State that survives a page reload, such as when a browser restores a discarded tab. */
export interface PageMemory {
  /** What was kept before the page was loaded again; it is handed out once. */
  take(key: string): unknown;
  /** Plain data only. */
  keep(key: string, value: unknown): void;
  forget(key: string): void;
}
