export interface MapPlace {
  name: string;
  address: string;
  lat?: string;
  long?: string;
}

/** The caller decides which URLs may be opened. */
export interface Links {
  canOpen(url: string): Promise<boolean>;
  /** Tells whether something was opened. */
  open(url: string): Promise<boolean>;
  openMap(place: MapPlace): Promise<boolean>;
  /** Opens the system's settings of this application. */
  openSettings(): Promise<boolean>;
  /** The link that started the application. */
  initial(): Promise<string | null>;
  /** Links that arrive while the application runs. */
  onIncoming(listener: (url: string) => void): () => void;
}
