import { useEffect, useRef } from 'react';

/** The value at the render before; absent at the first. */
export function usePrevious<T>(value: T): T | undefined {
  const previous = useRef<T>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
}
