import { useEffect, useRef, useState } from 'react';
import { appState } from '../app-state';

/**
 * Milliseconds that a recovered page must survive. If the page is terminated earlier, the recovery has
 * failed, and the page would probably keep crashing.
 */
const MIN_RECOVERED_PAGE_LIFETIME = 10_000;

/**
 * Recovers web pages that the system has terminated to save memory, for example while the app was in the
 * background. The web view of a terminated page stays blank. Unmount it while `isTerminated` is true, and
 * mount a new web view afterwards.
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
  const hasRecoveryFailedRef = useRef(false);

  useEffect(() => {
    if (!isTerminated) return;
    const recoverPage = () => {
      if (appState.current() !== 'active') return;
      recoveredAtRef.current = Date.now();
      setTerminated(false);
    };
    // If the recovered page has been terminated too, don't reload it until the customer returns to the app.
    if (!hasRecoveryFailedRef.current) recoverPage();
    return appState.onChange(recoverPage);
  }, [isTerminated]);

  const handleTermination = () => {
    hasRecoveryFailedRef.current =
      appState.current() === 'active' && Date.now() - recoveredAtRef.current < MIN_RECOVERED_PAGE_LIFETIME;
    setTerminated(true);
    if (hasRecoveryFailedRef.current) onFail();
    else onPageTerminated?.();
  };
  return [isTerminated, handleTermination] as const;
}
