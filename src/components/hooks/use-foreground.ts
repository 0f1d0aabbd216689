import { useEffect, useRef, useSyncExternalStore } from 'react';
import { onForeground } from '@/helpers/foreground';
import { appState } from '@/platform/app-state';

/** Runs the latest listener whenever the application returns to the foreground, but not on mount. */
export function useOnForeground(listener: () => void) {
  const latest = useRef(listener);
  latest.current = listener;
  useEffect(() => onForeground(() => latest.current()), []);
}

export const useIsForeground = () =>
  useSyncExternalStore(appState.onChange, () => appState.current() === 'active');
