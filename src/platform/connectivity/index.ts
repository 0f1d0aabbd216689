import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Connected, Connectivity } from './types';

// Otherwise the library would keep polling an external URL.
NetInfo.configure({ reachabilityShouldRun: () => false });

const listeners = new Set<(connected: Connected) => void>();
let lastReported: Connected | undefined;
let unsubscribe: (() => void) | null = null;

/**
 * Returns null for an unknown connection. The library reports it as "not connected" until Android has checked
 * it.
 */
const toConnected = ({ type, isConnected }: NetInfoState): Connected =>
  type === 'unknown' ? null : isConnected;

/**
 * Notifies the listeners if the connection has changed. The library also reports the initial state, and
 * changes that don't affect the connection.
 */
function handleState(state: NetInfoState) {
  const isConnected = toConnected(state);
  const isFirst = lastReported === undefined;
  if (lastReported === isConnected) return;
  lastReported = isConnected;
  if (isFirst) return;
  for (const listener of [...listeners]) listener(isConnected);
}

export const connectivity: Connectivity = {
  query: async () => toConnected(await NetInfo.fetch()),
  onChange(listener) {
    listeners.add(listener);
    unsubscribe ??= NetInfo.addEventListener(handleState);
    return () => {
      listeners.delete(listener);
      if (listeners.size) return;
      unsubscribe?.();
      unsubscribe = null;
      lastReported = undefined;
    };
  },
};
