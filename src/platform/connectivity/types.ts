/** Only `false` means offline; `null` means unknown. */
export type Connected = boolean | null;

export interface Connectivity {
  query(): Promise<Connected>;
  /** Changes only, told in the order of the subscriptions. */
  onChange(listener: (connected: Connected) => void): () => void;
}
