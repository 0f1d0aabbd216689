import type { PageMemory } from './types';

const STORAGE_KEY = 'shop/page';

/** Ignores errors, because private windows may block the storage. Nothing is saved then. */
function ignoreErrors<Result>(action: () => Result) {
  try {
    return action();
  } catch {
    return undefined;
  }
}

const restoredValues = new Map<string, unknown>(
  ignoreErrors(() => {
    const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    return visit?.type === 'navigate' ? [] : JSON.parse(sessionStorage.getItem(STORAGE_KEY) ?? '[]');
  }),
);
const savedValues = new Map<string, unknown>();

// Also save restored values that no screen has read yet, because they may belong to a screen further down the
// stack.
const saveValues = () =>
  ignoreErrors(() =>
    sessionStorage.setItem(STORAGE_KEY, JSON.stringify([...restoredValues, ...savedValues])),
  );

export const pageMemory: PageMemory = {
  take(key) {
    const value = restoredValues.get(key);
    restoredValues.delete(key);
    return value;
  },
  keep(key, value) {
    savedValues.set(key, value);
    saveValues();
  },
  forget(key) {
    if (savedValues.delete(key)) saveValues();
  },
};
