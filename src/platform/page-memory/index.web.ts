import type { PageMemory } from './types';

const PLACE = 'shop/page';

/** A private window may refuse its store; then nothing is kept. */
function attempt<Result>(action: () => Result) {
  try {
    return action();
  } catch {
    return undefined;
  }
}

const restored = new Map<string, unknown>(
  attempt(() => {
    const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    return visit?.type === 'navigate' ? [] : JSON.parse(sessionStorage.getItem(PLACE) ?? '[]');
  }),
);
const kept = new Map<string, unknown>();

// Values not yet taken are kept, since they may belong to a screen deeper in the stack.
const write = () => attempt(() => sessionStorage.setItem(PLACE, JSON.stringify([...restored, ...kept])));

export const pageMemory: PageMemory = {
  take(key) {
    const value = restored.get(key);
    restored.delete(key);
    return value;
  },
  keep(key, value) {
    kept.set(key, value);
    write();
  },
  forget(key) {
    if (kept.delete(key)) write();
  },
};
