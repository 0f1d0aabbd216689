import { useEffect, useRef, useState } from 'react';
import { appState } from '../app-state';

/** A page that ends this soon after its return, in milliseconds, while it is looked at would do so for ever. */
const TOO_SOON = 10_000;

/**
 * Systems end the pages of an application in the background to save memory, and leave a blank view behind, which
 * Android allows nobody to use again. The page may be mounted anew once the customer is back.
 */
export function useRevival({ onGone, onFail }: { onGone?: () => void; onFail: () => void }) {
  const [isGone, setGone] = useState(false);
  const revivedAt = useRef(Number.NEGATIVE_INFINITY);
  const hasFailed = useRef(false);

  useEffect(() => {
    if (!isGone) return;
    const revive = () => {
      if (appState.current() !== 'active') return;
      revivedAt.current = Date.now();
      setGone(false);
    };
    // After a failure it waits for the customer's next return.
    if (!hasFailed.current) revive();
    return appState.onChange(revive);
  }, [isGone]);

  const end = () => {
    hasFailed.current = appState.current() === 'active' && Date.now() - revivedAt.current < TOO_SOON;
    setGone(true);
    if (hasFailed.current) onFail();
    else onGone?.();
  };
  return [isGone, end] as const;
}
