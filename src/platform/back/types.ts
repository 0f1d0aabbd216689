export interface Back {
  /** The newest handler is asked first; `true` means that it has consumed the press. */
  onBackKey(handler: () => boolean): () => void;
  /** Asks the handlers as the key of a phone does, and tells whether one has consumed the press. */
  pressBack(): boolean;
  /** Listens for a browser's Escape key; never called on phones. */
  onEscape(listener: () => void): () => void;
}
