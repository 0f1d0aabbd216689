/** What the history needs from the application. */
export interface HistoryClient {
  /** How many steps back it can make; absent while it loads. */
  getDepth(): number | undefined;
  /** The URLs of the back stack, the current screen last. */
  getUrls(): string[];
  open(link: string): void;
  /** Restores the back stack from these URLs beneath the first screen that opens. */
  restoreBackStack(addresses: readonly string[]): void;
  back(): void;
}

export interface HistoryConnection {
  /** To be called after every navigation. */
  update(): void;
  disconnect(): void;
}

/** Connects the application to its source of links. */
export type ConnectHistory = (application: HistoryClient) => HistoryConnection;
