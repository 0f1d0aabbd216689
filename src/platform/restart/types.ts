/** Starts the application anew, as after a change of server. It opens on its start screen. */
export type Restart = () => Promise<void>;

/** Starts the application anew at the present screen or, if it has not opened one yet, at a link. */
export type RestartInPlace = (link?: string) => Promise<void>;

/** Adds a task that a restart waits for, though no longer than two seconds. */
export type BeforeRestart = (task: () => Promise<void>) => void;

/** What a restart in place needs on phones. A browser keeps the URL and the history. */
export interface SavedBackStack {
  /** Says how to learn the URLs of the back stack, the current screen last. */
  setUrlSource(getAddresses: () => string[]): void;
  /** Those from before a restart in place; they are handed out once. */
  take(): Promise<string[]>;
}
