/** Cancel functions by key. A key holds only its latest request; an earlier one runs on and cannot be cancelled. */
const running = new Map<string, () => void>();

function cancel(keys: readonly string[] = []) {
  for (const key of keys) running.get(key)?.();
  for (const key of keys) running.delete(key);
}

export const cancelRequest = {
  add(key: string, abandon: () => void) {
    running.set(key, abandon);
  },
  cancel,
  /** Without a list it cancels nothing; null stands for every request. */
  cancelAll(keys: readonly string[] | null = []) {
    cancel(keys ?? [...running.keys()]);
  },
  cancelToken(key: string): AbortSignal {
    const controller = new AbortController();
    running.set(key, () => controller.abort(`${key}: Operation cancelled by user`));
    return controller.signal;
  },
};
