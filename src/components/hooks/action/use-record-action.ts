import { useAction } from './use-action';

/**
 * An action that changes the record on screen. After a failure it calls `readAgain` before it unlocks, because the
 * staff, a friend or the customer's other phone may have changed the record, and the screen would offer the same
 * step again. When `readAgain` gives true, the record is as the action wanted it, and nothing has failed.
 */
export function useRecordAction<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  // biome-ignore lint/suspicious/noConfusingVoidType: most readers give nothing
  readAgain: (failure: unknown) => Promise<boolean | void>,
  onFailure?: (error: unknown) => void,
) {
  return useAction(async (...args: Args) => {
    try {
      await action(...args);
    } catch (failure) {
      const isDone = failure && (await readAgain(failure).catch(() => false));
      if (!isDone) throw failure;
    }
  }, onFailure);
}
