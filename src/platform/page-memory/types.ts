/** What a page still knows when the browser loads it again, as it does with tabs that it had put to rest. */
export interface PageMemory {
  /** What was kept before the page was loaded again; it is handed out once. */
  take(key: string): unknown;
  /** Plain data only. */
  keep(key: string, value: unknown): void;
  forget(key: string): void;
}
