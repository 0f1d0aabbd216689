/** One opaque text for each set of data; it changes when the set does. */
export type Checksums = Record<string, string | null | undefined>;

/** What the services want to hear of; they fill these in at start. */
export const apiHooks: {
  /** Called with the checksums of each fresh reply, before its caller has it. */
  onChecksums?: (checksums: Checksums) => void;
  /** Called whenever a customer's record is asked for. */
  onUserFetched?: () => void;
} = {};
