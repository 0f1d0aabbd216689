/** The app's functions that `connectHistory` calls. */
export interface HistoryClient {
  /** Returns how many times the customer can go back, or undefined while the app is loading. */
  getDepth(): number | undefined;
  /** Returns the URLs of the back stack. The current screen comes last. */
  getUrls(): string[];
  open(link: string): void;
  /** Restores the back stack from these URLs, below the next screen that opens. */
  restoreBackStack(urls: readonly string[]): void;
  back(): void;
}

export interface HistoryConnection {
  /** Updates the browser history. Call this after every navigation. */
  updateHistory(): void;
  disconnect(): void;
}

/** Connects the app to the browser history or, on phones, to incoming links. */
export type ConnectHistory = (client: HistoryClient) => HistoryConnection;
