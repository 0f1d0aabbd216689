import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { ConnectionState, Connectivity } from './types';

// Turn off the reachability check, which would keep polling an external URL.
NetInfo.configure({ reachabilityShouldRun: () => false });

const listeners = new Set<(isConnected: ConnectionState) => void>();
let lastReportedState: ConnectionState | undefined;
let unsubscribe: (() => void) | null = null;

/**
 * Returns `null` while the connection type is unknown. Until Android has checked a connection, the library
 * reports `isConnected: false`, although the device may be online.
 */
const toConnectionState = ({ type, isConnected }: NetInfoState): ConnectionState =>
  type === 'unknown' ? null : isConnected;

/**
 * Notifies the listeners if the device has gone online or offline. Ignores the library's other reports, which
 * are the initial state and changes such as a new network type.
 */
function handleState(state: NetInfoState) {
  const isConnected = toConnectionState(state);
  const isFirstReport = lastReportedState === undefined;
  if (lastReportedState === isConnected) return;
  lastReportedState = isConnected;
  if (isFirstReport) return;
  for (const listener of [...listeners]) listener(isConnected);
}

export const connectivity: Connectivity = {
  query: async () => toConnectionState(await NetInfo.fetch()),
  onChange(listener) {
    listeners.add(listener);
    unsubscribe ??= NetInfo.addEventListener(handleState);
    return () => {
      listeners.delete(listener);
      if (listeners.size) return;
      unsubscribe?.();
      unsubscribe = null;
      lastReportedState = undefined;
    };
  },
};
