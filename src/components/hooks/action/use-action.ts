import { useCallback, useRef, useState } from 'react';
import { logger } from '@/core/logger';
import { alertErrorMessage } from '@/helpers/errors';

/**
 * For what must happen once: submit, pay, redeem, remove. Until the action has settled a second call does
 * nothing; a failure unlocks it and says why.
 */
export function useAction<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  onFailure: (error: unknown) => void = (error) => alertErrorMessage(error),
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
      // What the server refuses is a plain record; this is a mistake of ours, which an alert alone would hide.
      if (error instanceof Error) logger.error('An action broke', error);
    }
    isRunning.current = false;
    setBusy(false);
    if (failure) latest.current.onFailure(failure.error);
  }, []);
  return [run, busy];
}
