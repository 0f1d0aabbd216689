export interface Position {
  latitude: number;
  longitude: number;
}

/** Answers within ten seconds, an unanswered permission question included. */
export type Locate = () => Promise<Position | 'denied' | 'unavailable'>;
