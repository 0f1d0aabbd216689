/** Restarts the app on its start screen, for example after switching to another server. */
export type Restart = () => Promise<void>;

/**
 * Restarts the app on the current screen. If no screen has opened yet, pass the `link` that the app should
 * open after the restart.
 */
export type RestartInPlace = (link?: string) => Promise<void>;

/**
 * Registers a task that runs before every restart. The restart waits up to two seconds for all tasks to
 * finish.
 */
export type BeforeRestart = (task: () => Promise<void>) => void;

/**
 * Preserves the back stack when the app restarts in place. Only phones need this, because browsers keep the
 * URL and the history.
 */
export interface SavedBackStack {
  /** Sets the function that returns the URLs of the back stack. The current screen comes last. */
  setUrlSource(getUrls: () => string[]): void;
  /** Returns the URLs that `restartInPlace` has saved, and removes them from the device. */
  take(): Promise<string[]>;
}
