import { useEffect, useRef, useState } from 'react';
import { pageMemory } from '@/platform/page-memory';

/** As `useState`, for plain data that a browser should still know when it loads the page again. */
export function useKeptState<Value>(key: string, initial: Value) {
  const [value, setValue] = useState(() => (pageMemory.take(key) as Value | undefined) ?? initial);
  const first = useRef(initial);
  useEffect(() => {
    if (value === first.current) pageMemory.forget(key);
    else pageMemory.keep(key, value);
  }, [key, value]);
  useEffect(() => () => pageMemory.forget(key), [key]);
  return [value, setValue] as const;
}
