/** Maps each dataset on the server to an opaque checksum, which changes whenever the dataset changes. */
export type Checksums = Record<string, string | null | undefined>;

/**
 * Callbacks that services register on launch. The API code calls them instead of importing the services,
 * which would create an import cycle.
 */
export const apiCallbacks: {
  /** Called with the checksums in every response from the server, before the request resolves. */
  onChecksums?: (checksums: Checksums) => void;
  /** Called whenever `fetchUser` requests a customer's record. */
  onUserFetched?: () => void;
} = {};
