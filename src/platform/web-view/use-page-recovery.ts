import { useEffect, useRef, useState } from 'react';
import { appState } from '../app-state';

/**
 * Milliseconds that a recovered page must survive. If it is terminated earlier, it counts as failed, because
 * it would probably keep crashing.
 */
const MIN_LIFETIME = 10_000;

/**
 * Recovers web pages that the system has terminated to save memory, for example while the app was in the
 * background. Their web views stay blank, so unmount the old web view while `isTerminated` is true, and mount
 * a new one afterwards.
 */
export function usePageRecovery({
  onPageTerminated,
  onFail,
}: {
  onPageTerminated?: () => void;
  onFail: () => void;
}) {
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
    // If the recovered page has been terminated again, don't reload it until the customer returns to the app.
    if (!hasFailedRef.current) recover();
    return appState.onChange(recover);
  }, [isTerminated]);

  const handleTermination = () => {
    hasFailedRef.current =
      appState.current() === 'active' && Date.now() - recoveredAtRef.current < MIN_LIFETIME;
    setTerminated(true);
    if (hasFailedRef.current) onFail();
    else onPageTerminated?.();
  };
  return [isTerminated, handleTermination] as const;
}
