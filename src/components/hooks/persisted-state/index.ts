import { useEffect, useRef, useState } from 'react';
import { pageMemory } from '@/platform/page-memory';

/** Like `useState`, for plain data that should survive a page reload in a browser. */
export function usePersistedState<Value>(key: string, initial: Value) {
  const [value, setValue] = useState(() => (pageMemory.take(key) as Value | undefined) ?? initial);
  const first = useRef(initial);
  useEffect(() => {
    if (value === first.current) pageMemory.forget(key);
    else pageMemory.keep(key, value);
  }, [key, value]);
  useEffect(() => () => pageMemory.forget(key), [key]);
  return [value, setValue] as const;
}
