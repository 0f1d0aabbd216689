import { useAction } from './use-action';

/**
 * Like `useAction`, but for actions that change the record on the screen. After a failure, calls
 * `reloadRecord` before the customer can retry, because someone else may have changed the record in the
 * meantime. If `reloadRecord` resolves to true, the record is already in the intended state, so the failure
 * is ignored.
 */
export function useRecordAction<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  // biome-ignore lint/suspicious/noConfusingVoidType: most callbacks return nothing
  reloadRecord: (failure: unknown) => Promise<boolean | void>,
  onFailure?: (error: unknown) => void,
) {
  return useAction(async (...args: Args) => {
    try {
      await action(...args);
    } catch (failure) {
      const isAlreadyDone = failure && (await reloadRecord(failure).catch(() => false));
      if (!isAlreadyDone) throw failure;
    }
  }, onFailure);
}
