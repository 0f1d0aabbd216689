import { useEffect, useRef } from 'react';

/** Returns the value from the previous render, or `undefined` on the first render. */
export function usePrevious<T>(value: T): T | undefined {
  const previousRef = useRef<T>(undefined);
  useEffect(() => {
    previousRef.current = value;
  });
  return previousRef.current;
}
