import { useEffect, useState } from 'react';
import { serverNow } from '@/core/shop-clock';

/**
 * Returns the server's time. Updates every second while `active` is true, and immediately when `key` changes.
 */
export function useNow(active: boolean, key?: unknown): number {
  const [now, setNow] = useState(serverNow);
  const [previousKey, setPreviousKey] = useState(key);
  if (previousKey !== key) {
    setPreviousKey(key);
    setNow(serverNow());
  }
  useEffect(() => {
    if (!active) return;
    const timer = setInterval(() => setNow(serverNow()), 1000);
    return () => clearInterval(timer);
  }, [active]);
  return now;
}
