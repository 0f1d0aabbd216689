import type { ConnectionState, Connectivity } from './types';

let isConnected: ConnectionState = true;
const listeners = new Set<(isConnected: ConnectionState) => void>();

export const connectivity: Connectivity = {
  query: async () => isConnected,
  onChange(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

export const connectivityFake = {
  set(nextState: ConnectionState) {
    isConnected = nextState;
    for (const listener of [...listeners]) listener(nextState);
  },
  reset() {
    isConnected = true;
    listeners.clear();
  },
};
