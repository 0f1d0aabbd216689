import { useEffect, useRef } from 'react';

/** An event without data, for mounted components that must hear of a change made elsewhere. */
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
  const latest = useRef(onSignal);
  latest.current = onSignal;
  useEffect(() => signal.subscribe(() => latest.current()), [signal]);
}
