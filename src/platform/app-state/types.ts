export type State = 'active' | 'inactive' | 'background';

export interface AppState {
  current(): State;
  /** Reports only changes, not the state at the time of the call. */
  onChange(listener: (state: State) => void): () => void;
}
