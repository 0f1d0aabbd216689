/** What the outside world needs of the application to follow it. */
export interface Followed {
  /** How many steps back it can make; absent while it loads. */
  steps(): number | undefined;
  /** The addresses of the places to which these steps lead, that of the place in front last. */
  addresses(): string[];
  open(link: string): void;
  /** Has what opens first lie above the places with these addresses. */
  layBeneath(addresses: readonly string[]): void;
  back(): void;
}

export interface Following {
  /** To be called after every change of the place in front. */
  settle(): void;
  end(): void;
}

/** Ties the application to where its links come from. */
export type Follow = (application: Followed) => Following;
