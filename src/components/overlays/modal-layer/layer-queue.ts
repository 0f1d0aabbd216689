import { createContext } from 'react';

/**
 * Creates a queue that decides which of several sibling layers may use the native `Modal`. That is always the
 * newest layer, but only after the previous one has been dismissed, because iOS ignores a second modal.
 */
export function createLayerQueue() {
  let openIds: string[] = [];
  let presentedId: string | null = null;
  const listeners = new Set<() => void>();
  const notifyListeners = () => {
    for (const listener of [...listeners]) listener();
  };

  return {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    add(id: string) {
      openIds = [...openIds, id];
      notifyListeners();
      return () => {
        openIds = openIds.filter((other) => other !== id);
        notifyListeners();
      };
    },
    isNext: (id: string) => openIds.at(-1) === id && (presentedId ?? id) === id,
    isFree: () => presentedId === null,
    /** Sets the layer that uses the native modal, or null once that layer has been dismissed. */
    setPresented(id: string | null) {
      presentedId = id;
      notifyListeners();
    },
  };
}

export type LayerQueue = ReturnType<typeof createLayerQueue>;

/**
 * Provides the queue for nested layers, from the app's root or from the layer around them. `isOpen` is false
 * while that layer cannot present others.
 */
export const PresenterContext = createContext<{ queue: LayerQueue; isOpen: boolean } | null>(null);
