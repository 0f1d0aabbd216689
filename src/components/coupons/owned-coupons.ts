import { useEffect, useRef } from 'react';

const listeners = new Set<() => void>();

/** Tells the open lists that the customer has gained, used or given away a coupon. */
export function notifyOwnedCouponsChanged() {
  for (const listener of [...listeners]) listener();
}

export function useOnOwnedCouponsChanged(onChange: () => void) {
  const latest = useRef(onChange);
  latest.current = onChange;
  useEffect(() => {
    const listener = () => latest.current();
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}
