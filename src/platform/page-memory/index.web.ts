import type { PageMemory } from './types';

const STORAGE_KEY = 'shop/page';

/** Returns undefined if the action fails, for example because a private window blocks `sessionStorage`. */
function ignoreErrors<Result>(action: () => Result) {
  try {
    return action();
  } catch {
    return undefined;
  }
}

const restoredValues = new Map<string, unknown>(
  ignoreErrors(() => {
    const [navigation] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    return navigation?.type === 'navigate' ? [] : JSON.parse(sessionStorage.getItem(STORAGE_KEY) ?? '[]');
  }),
);
const savedValues = new Map<string, unknown>();

// Include restored values that no screen has read yet. They may belong to a screen further down the back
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
  save(key, value) {
    savedValues.set(key, value);
    saveValues();
  },
  remove(key) {
    if (savedValues.delete(key)) saveValues();
  },
};
