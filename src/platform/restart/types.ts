/** Starts the application anew, as after a change of language or server. */
export type Restart = () => Promise<void>;

/** Adds a task that a restart waits for, though no longer than two seconds. */
export type BeforeRestart = (task: () => Promise<void>) => void;
