export interface MapPlace {
  name: string;
  address: string;
  lat?: string;
  long?: string;
}

/** Opens links outside the app. Callers must first check whether the URL is allowed. */
export interface Links {
  canOpen(url: string): Promise<boolean>;
  /** Returns whether an app or a browser tab has opened. */
  open(url: string): Promise<boolean>;
  openMap(place: MapPlace): Promise<boolean>;
  /** Opens the page for this app in the system's settings. */
  openSettings(): Promise<boolean>;
  /** Returns the link that launched the app, or `null` if there was none. */
  initial(): Promise<string | null>;
  /** Reports links that arrive while the app is running. */
  onIncoming(listener: (url: string) => void): () => void;
}
