import { useRef } from 'react';
import { isRejectedByServer } from '@/api/error';

/** Reads what a write would have answered; resolves to nothing when the server has not made the write. */
type Check<Result> = () => Promise<Result | undefined>;

/**
 * For a write that must not happen twice although its reply may be lost. After a failure that is no refusal it
 * asks the server what happened, at once and again before the customer's next try.
 */
export function useVerifiedWrite<Result>() {
  const pendingCheck = useRef<Check<Result>>(undefined);

  async function settle() {
    const result = await pendingCheck.current?.();
    if (result) pendingCheck.current = undefined;
    return result;
  }

  return async (write: () => Promise<Result>, check: Check<Result>) => {
    const earlier = await settle();
    if (earlier) return earlier;
    pendingCheck.current = undefined;
    try {
      return await write();
    } catch (failure) {
      if (!failure || isRejectedByServer(failure)) throw failure;
      pendingCheck.current = check;
      const result = await settle().catch(() => undefined);
      if (!result) throw failure;
      return result;
    }
  };
}
