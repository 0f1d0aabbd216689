export type State = 'active' | 'inactive' | 'background';

export interface AppState {
  current(): State;
  /** Subscribes to state changes. Does not report the current state. */
  onChange(listener: (state: State) => void): () => void;
}
