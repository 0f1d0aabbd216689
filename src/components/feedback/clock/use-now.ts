import { useEffect, useState } from 'react';
import { serverNow } from '@/core/shop-clock';

/** The server's time, updated every second while `active` and at once when `key` changes. */
export function useNow(active: boolean, key?: unknown): number {
  const [now, setNow] = useState(serverNow);
  const [seen, setSeen] = useState(key);
  if (seen !== key) {
    setSeen(key);
    setNow(serverNow());
  }
  useEffect(() => {
    if (!active) return;
    const timer = setInterval(() => setNow(serverNow()), 1000);
    return () => clearInterval(timer);
  }, [active]);
  return now;
}
