/** Opaque checksums by dataset. A checksum changes whenever its dataset changes. */
export type Checksums = Record<string, string | null | undefined>;

/** Callbacks that the services set on launch, because the API layer can't import the services. */
export const apiCallbacks: {
  /** Called with the checksums of every uncached response, before the request resolves. */
  onChecksums?: (checksums: Checksums) => void;
  /** Called whenever a customer's record is requested. */
  onUserFetched?: () => void;
} = {};
