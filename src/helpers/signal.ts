import { useEffect, useRef } from 'react';

/** An event without data, for screens that are open while another one changes what they show. */
export function newSignal() {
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

export function useSignal(signal: ReturnType<typeof newSignal>, onSignal: () => void) {
  const latest = useRef(onSignal);
  latest.current = onSignal;
  useEffect(() => signal.subscribe(() => latest.current()), [signal]);
}
