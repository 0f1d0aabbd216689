export interface NdefRecord {
  payload: number[];
  /** "U" for a link, "T" for a text. */
  type?: string;
}

export interface Nfc {
  /** "none" also when the reader cannot be started. */
  state(): Promise<'ready' | 'off' | 'none'>;
  /** The records of the first tag; null when the reader stops without one. iOS shows the message in its own sheet. */
  readTag(message: string): Promise<NdefRecord[] | null>;
  setMessage(message: string): Promise<void>;
  /** Stops the reader, and never fails. */
  cancel(): Promise<void>;
  openSettings(): Promise<void>;
}
