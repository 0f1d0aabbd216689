import { useEffect, useRef, useState } from 'react';
import { pageMemory } from '@/platform/page-memory';

/**
 * Like `useState`, but keeps the value when a browser reloads the page. The value has to be
 * JSON-serialisable.
 */
export function usePersistedState<Value>(key: string, initialValue: Value) {
  const [value, setValue] = useState(() => (pageMemory.take(key) as Value | undefined) ?? initialValue);
  const initialValueRef = useRef(initialValue);
  useEffect(() => {
    if (value === initialValueRef.current) pageMemory.remove(key);
    else pageMemory.save(key, value);
  }, [key, value]);
  useEffect(() => () => pageMemory.remove(key), [key]);
  return [value, setValue] as const;
}
