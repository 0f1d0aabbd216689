import { useEffect, useState } from 'react';

/** The current time, updated every second while `active` and at once when `key` changes. */
export function useNow(active: boolean, key?: unknown): number {
  const [now, setNow] = useState(Date.now);
  const [seen, setSeen] = useState(key);
  if (seen !== key) {
    setSeen(key);
    setNow(Date.now());
  }
  useEffect(() => {
    if (!active) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [active]);
  return now;
}
