import type { AppState, State } from './types';

let state: State = 'active';
const listeners = new Set<(state: State) => void>();

export const appState: AppState = {
  current: () => state,
  onChange(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

export const appStateFake = {
  set(nextState: State) {
    state = nextState;
    for (const listener of [...listeners]) listener(nextState);
  },
  reset() {
    state = 'active';
    listeners.clear();
  },
};
