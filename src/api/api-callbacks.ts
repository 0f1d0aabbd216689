/** An opaque checksum for each dataset; it changes when the dataset does. */
export type Checksums = Record<string, string | null | undefined>;

/** Callbacks that the services install at start, since this layer cannot import them. */
export const apiCallbacks: {
  /** Called with the checksums of each fresh reply, before its caller has it. */
  onChecksums?: (checksums: Checksums) => void;
  /** Called whenever a customer's record is asked for. */
  onUserFetched?: () => void;
} = {};
