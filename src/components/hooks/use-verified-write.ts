import { useRef } from 'react';
import { isRejectedByServer } from '@/api/error';

/** Looks up the result of an unconfirmed write. Resolves to undefined if the write has not succeeded. */
type WriteCheck<Result> = () => Promise<Result | undefined>;

/**
 * Returns a function that sends a write request and prevents duplicates. If there is no response, it checks
 * whether the write has succeeded anyway, both immediately and before the next attempt.
 */
export function useVerifiedWrite<Result>() {
  const pendingCheckRef = useRef<WriteCheck<Result>>(undefined);

  async function runPendingCheck() {
    const result = await pendingCheckRef.current?.();
    if (result) pendingCheckRef.current = undefined;
    return result;
  }

  return async (write: () => Promise<Result>, check: WriteCheck<Result>) => {
    const previousResult = await runPendingCheck();
    if (previousResult) return previousResult;
    pendingCheckRef.current = undefined;
    try {
      return await write();
    } catch (failure) {
      if (isRejectedByServer(failure)) throw failure;
      pendingCheckRef.current = check;
      const result = await runPendingCheck().catch(() => undefined);
      if (!result) throw failure;
      return result;
    }
  };
}
