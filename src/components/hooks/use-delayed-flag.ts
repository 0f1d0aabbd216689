import { useEffect, useState } from 'react';

/** Returns whether `isActive` has been true for at least `delay` milliseconds. */
export function useDelayedFlag(isActive: boolean, delay: number) {
  const [isDelayOver, setDelayOver] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    const timer = setTimeout(() => setDelayOver(true), delay);
    return () => {
      clearTimeout(timer);
      setDelayOver(false);
    };
  }, [isActive, delay]);
  return isActive && isDelayOver;
}
