export interface Back {
  /**
   * Adds a handler for the back button. The newest handler is called first, and returns `true` if it has
   * handled the press.
   */
  onBackKey(handler: () => boolean): () => void;
  /** Calls the handlers like a phone's back button. Returns whether one of them has handled the press. */
  pressBack(): boolean;
  /** Calls the listener when Escape is pressed in a browser. Does nothing on phones. */
  onEscape(listener: () => void): () => void;
}
