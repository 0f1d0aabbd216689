import type { Connected, Connectivity } from './types';

let connected: Connected = true;
const listeners = new Set<(connected: Connected) => void>();

export const connectivity: Connectivity = {
  query: async () => connected,
  onChange(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

export const connectivityFake = {
  set(next: Connected) {
    connected = next;
    for (const listener of [...listeners]) listener(next);
  },
  reset() {
    connected = true;
    listeners.clear();
  },
};
