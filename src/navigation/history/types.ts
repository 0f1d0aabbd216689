/** What the history needs from the application. */
export interface Followed {
  /** How many steps back it can make; absent while it loads. */
  steps(): number | undefined;
  /** The URLs of the back stack, the current screen last. */
  addresses(): string[];
  open(link: string): void;
  /** Restores the back stack from these URLs beneath the first screen that opens. */
  layBeneath(addresses: readonly string[]): void;
  back(): void;
}

export interface Following {
  /** To be called after every navigation. */
  settle(): void;
  end(): void;
}

/** Connects the application to its source of links. */
export type Follow = (application: Followed) => Following;
