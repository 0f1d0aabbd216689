import { useEffect, useRef, useState } from 'react';
import { pageMemory } from '@/platform/page-memory';

/** Like `useState`, but the value survives a page reload in a browser. It has to be plain data. */
export function usePersistedState<Value>(key: string, initialValue: Value) {
  const [value, setValue] = useState(() => (pageMemory.take(key) as Value | undefined) ?? initialValue);
  const initialRef = useRef(initialValue);
  useEffect(() => {
    if (value === initialRef.current) pageMemory.forget(key);
    else pageMemory.keep(key, value);
  }, [key, value]);
  useEffect(() => () => pageMemory.forget(key), [key]);
  return [value, setValue] as const;
}
