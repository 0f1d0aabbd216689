import { type RefObject, useRef } from 'react';

/**
 * Returns a ref with the value of the latest render. Use it in callbacks that outlive a render, such as timers
 * and event listeners. This hook is in the lowest layer, so that all layers can use it.
 */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const ref = useRef(value);
  ref.current = value;
  return ref;
}
