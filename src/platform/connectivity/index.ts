import NetInfo from '@react-native-community/netinfo';
import type { Connected, Connectivity } from './types';

// The library would otherwise keep polling an outside URL.
NetInfo.configure({ reachabilityShouldRun: () => false });

const listeners = new Set<(connected: Connected) => void>();
let known: Connected | undefined;
let stop: (() => void) | null = null;

/** The library also reports the present state at once, and changes that do not concern the connection. */
function hear({ isConnected }: { isConnected: Connected }) {
  const isFirst = known === undefined;
  if (known === isConnected) return;
  known = isConnected;
  if (isFirst) return;
  for (const listener of [...listeners]) listener(isConnected);
}

export const connectivity: Connectivity = {
  query: async () => (await NetInfo.fetch()).isConnected,
  onChange(listener) {
    listeners.add(listener);
    stop ??= NetInfo.addEventListener(hear);
    return () => {
      listeners.delete(listener);
      if (listeners.size) return;
      stop?.();
      stop = null;
      known = undefined;
    };
  },
};
