export type State = 'active' | 'inactive' | 'background';

export interface AppState {
  current(): State;
  /** Changes only: nothing is reported for the state that holds at the time of the call. */
  onChange(listener: (state: State) => void): () => void;
}
