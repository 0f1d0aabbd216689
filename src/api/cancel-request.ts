/** Maps each cancel key to a function that cancels the latest request with that key. */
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
  /** Cancels the requests with these keys. Pass `null` to cancel all requests. */
  cancelAll(keys: readonly string[] | null = []) {
    cancel(keys ?? [...cancelFunctions.keys()]);
  },
  cancelToken(key: string): AbortSignal {
    const controller = new AbortController();
    cancelFunctions.set(key, () => controller.abort(`${key}: Operation cancelled by user`));
    return controller.signal;
  },
};
