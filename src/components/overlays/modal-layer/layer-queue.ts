import { createContext } from 'react';

/**
 * Decides which of several sibling layers may use the native `Modal`: the newest, once the previous one has been
 * dismissed. iOS refuses a second modal and never retries.
 */
export function createLayerQueue() {
  let waiting: string[] = [];
  let holder: string | null = null;
  const listeners = new Set<() => void>();
  const changed = () => {
    for (const listener of [...listeners]) listener();
  };

  return {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    join(id: string) {
      waiting = [...waiting, id];
      changed();
      return () => {
        waiting = waiting.filter((other) => other !== id);
        changed();
      };
    },
    isNext: (id: string) => waiting.at(-1) === id && (holder ?? id) === id,
    isFree: () => holder === null,
    /** Called with null when the holder has been dismissed. */
    hold(id: string | null) {
      holder = id;
      changed();
    },
  };
}

export type LayerQueue = ReturnType<typeof createLayerQueue>;

/** What presents the layers inside it: the application's root, or another layer while that is open. */
export const PresenterContext = createContext<{ queue: LayerQueue; isOpen: boolean } | null>(null);
