import { useEffect, useSyncExternalStore } from 'react';
import { onForeground } from '@/helpers/foreground';
import { appState } from '@/platform/app-state';
import { useLatest } from '@/platform/use-latest';

/** Calls the latest `listener` whenever the app returns to the foreground, but not on mount. */
export function useOnForeground(listener: () => void) {
  const listenerRef = useLatest(listener);
  useEffect(() => onForeground(() => listenerRef.current()), []);
}

export const useIsForeground = () =>
  useSyncExternalStore(appState.onChange, () => appState.current() === 'active');
