import { useEffect, useRef, useSyncExternalStore } from 'react';
import { onForeground } from '@/helpers/foreground';
import { appState } from '@/platform/app-state';

/** Calls the latest `listener` whenever the app returns to the foreground, but not on mount. */
export function useOnForeground(listener: () => void) {
  const listenerRef = useRef(listener);
  listenerRef.current = listener;
  useEffect(() => onForeground(() => listenerRef.current()), []);
}

export const useIsForeground = () =>
  useSyncExternalStore(appState.onChange, () => appState.current() === 'active');
