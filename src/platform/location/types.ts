export interface Position {
  latitude: number;
  longitude: number;
}

/** Resolves within ten seconds, even if the customer does not respond to the permission request. */
export type Locate = () => Promise<Position | 'denied' | 'unavailable'>;
