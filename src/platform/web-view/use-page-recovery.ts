import { useEffect, useRef, useState } from 'react';
import { appState } from '../app-state';

/**
 * A recovered page that is terminated within this time, in milliseconds, counts as failed, because it would
 * probably keep crashing.
 */
const MIN_LIFETIME = 10_000;

/**
 * Recovers web pages that the system has terminated to save memory while the app was in the background. Their
 * web views stay blank and are unusable on Android, so mount a new one when `isTerminated` becomes false.
 */
export function usePageRecovery({ onGone, onFail }: { onGone?: () => void; onFail: () => void }) {
  const [isTerminated, setTerminated] = useState(false);
  const recoveredAtRef = useRef(Number.NEGATIVE_INFINITY);
  const hasFailedRef = useRef(false);

  useEffect(() => {
    if (!isTerminated) return;
    const recover = () => {
      if (appState.current() !== 'active') return;
      recoveredAtRef.current = Date.now();
      setTerminated(false);
    };
    // After a failure, wait until the customer returns to the app again.
    if (!hasFailedRef.current) recover();
    return appState.onChange(recover);
  }, [isTerminated]);

  const handleTermination = () => {
    hasFailedRef.current =
      appState.current() === 'active' && Date.now() - recoveredAtRef.current < MIN_LIFETIME;
    setTerminated(true);
    if (hasFailedRef.current) onFail();
    else onGone?.();
  };
  return [isTerminated, handleTermination] as const;
}
