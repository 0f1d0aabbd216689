import { useCallback, useRef, useState } from 'react';
import { logger } from '@/core/logger';
import { useLatest } from '@/platform/use-latest';
import { handleFailure } from '@/services/account/expired-session';

/**
 * Prevents an action, such as a payment, from running twice at the same time. Ignores further calls until the
 * action has settled, and shows an alert if the action fails.
 */
export function useAction<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  onFailure: (error: unknown) => void = handleFailure,
): [run: (...args: Args) => Promise<void>, busy: boolean] {
  const [isBusy, setBusy] = useState(false);
  const isRunningRef = useRef(false);
  const callbacksRef = useLatest({ action, onFailure });

  const run = useCallback(async (...args: Args) => {
    if (isRunningRef.current) return;
    isRunningRef.current = true;
    setBusy(true);
    let failure: { error: unknown } | undefined;
    try {
      await callbacksRef.current.action(...args);
    } catch (error) {
      failure = { error };
      // Report instances of `Error`, because they are bugs in the app. Failed requests reject with plain
      // objects.
      if (error instanceof Error) logger.error('Unexpected error in an action', error);
    }
    isRunningRef.current = false;
    setBusy(false);
    if (failure) callbacksRef.current.onFailure(failure.error);
  }, []);
  return [run, isBusy];
}
