import { useCallback, useLayoutEffect, useRef } from 'react';

/** A handler that keeps its identity, so that memoised rows need not render again. It runs the latest version. */
export function useStableCallback<Args extends unknown[], Result>(handler: (...args: Args) => Result) {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
