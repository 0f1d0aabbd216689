/** Cancel functions by key. If two requests have the same key, only the latest one can be cancelled. */
const cancelFunctions = new Map<string, () => void>();

function cancel(keys: readonly string[] = []) {
  for (const key of keys) cancelFunctions.get(key)?.();
  for (const key of keys) cancelFunctions.delete(key);
}

export const cancelRequest = {
  add(key: string, onCancel: () => void) {
    cancelFunctions.set(key, onCancel);
  },
  cancel,
  /** Cancels the requests with these keys. `null` cancels all requests, and no argument cancels none. */
  cancelAll(keys: readonly string[] | null = []) {
    cancel(keys ?? [...cancelFunctions.keys()]);
  },
  cancelToken(key: string): AbortSignal {
    const controller = new AbortController();
    cancelFunctions.set(key, () => controller.abort(`${key}: Operation cancelled by user`));
    return controller.signal;
  },
};
