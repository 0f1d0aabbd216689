import { useEffect } from 'react';
import { useLatest } from './use-latest';

/** Creates a signal, which notifies its listeners of a change elsewhere in the app. Signals carry no data. */
export function createSignal() {
  const listeners = new Set<() => void>();
  return {
    notify() {
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export function useSignal(signal: ReturnType<typeof createSignal>, onSignal: () => void) {
  const onSignalRef = useLatest(onSignal);
  useEffect(() => signal.subscribe(() => onSignalRef.current()), [signal]);
}
