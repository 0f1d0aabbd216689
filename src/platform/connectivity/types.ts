/** Only `false` means offline; `null` means unknown. */
export type Connected = boolean | null;

export interface Connectivity {
  query(): Promise<Connected>;
  /** Reports only changes, in the order of subscription. */
  onChange(listener: (connected: Connected) => void): () => void;
}
