export interface Back {
  /**
   * Adds a handler for the back button. The handlers are called from newest to oldest, until one of them
   * returns `true`.
   */
  onBackKey(handler: () => boolean): () => void;
  /** Calls the handlers like a phone's back button. Returns whether one of them has handled the press. */
  pressBack(): boolean;
  /** Calls the listener when Escape is pressed in a browser. Does nothing on phones. */
  onEscape(listener: () => void): () => void;
}
