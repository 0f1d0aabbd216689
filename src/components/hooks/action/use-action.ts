import { useCallback, useRef, useState } from 'react';
import { logger } from '@/core/logger';
import { handleFailure } from '@/services/account/expired-session';

/**
 * Runs something that must not happen twice: submit, pay, redeem, remove. Further calls are ignored until the
 * action has settled; a failure unlocks it and shows the message.
 */
export function useAction<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  onFailure: (error: unknown) => void = handleFailure,
): [run: (...args: Args) => Promise<void>, busy: boolean] {
  const [busy, setBusy] = useState(false);
  const isRunning = useRef(false);
  const latest = useRef({ action, onFailure });
  latest.current = { action, onFailure };

  const run = useCallback(async (...args: Args) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    let failure: { error: unknown } | undefined;
    try {
      await latest.current.action(...args);
    } catch (error) {
      failure = { error };
      // Server failures are plain records, so an Error is a bug of ours and must be reported.
      if (error instanceof Error) logger.error('An action broke', error);
    }
    isRunning.current = false;
    setBusy(false);
    if (failure) latest.current.onFailure(failure.error);
  }, []);
  return [run, busy];
}
