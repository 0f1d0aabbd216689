import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Connected, Connectivity } from './types';

// The library would otherwise keep polling an outside URL.
NetInfo.configure({ reachabilityShouldRun: () => false });

const listeners = new Set<(connected: Connected) => void>();
let known: Connected | undefined;
let stop: (() => void) | null = null;

/** Until Android has looked for the first time, the library says "not connected" of a connection it does not know. */
const connectedOf = ({ type, isConnected }: NetInfoState): Connected =>
  type === 'unknown' ? null : isConnected;

/** The library also reports the present state at once, and changes that do not concern the connection. */
function hear(state: NetInfoState) {
  const isConnected = connectedOf(state);
  const isFirst = known === undefined;
  if (known === isConnected) return;
  known = isConnected;
  if (isFirst) return;
  for (const listener of [...listeners]) listener(isConnected);
}

export const connectivity: Connectivity = {
  query: async () => connectedOf(await NetInfo.fetch()),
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
