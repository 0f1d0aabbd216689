export interface NdefRecord {
  payload: number[];
  /** The record type: "U" for a link, "T" for text. */
  type?: string;
}

export interface Nfc {
  /** Returns "none" if there is no reader, or if it cannot be started. */
  state(): Promise<'ready' | 'off' | 'none'>;
  /**
   * Returns the records of the first tag, or null if the reader stops without finding a tag. iOS shows the
   * message in its NFC sheet.
   */
  readTag(message: string): Promise<NdefRecord[] | null>;
  setMessage(message: string): Promise<void>;
  /** Stops the reader. Never rejects. */
  cancel(): Promise<void>;
  openSettings(): Promise<void>;
}
