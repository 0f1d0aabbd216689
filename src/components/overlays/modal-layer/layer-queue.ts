import { createContext } from 'react';
import { createSignal } from '@/platform/signal';

/**
 * Creates a queue for sibling layers. Only one of them can present its native `Modal` at a time, because iOS
 * ignores a second modal. The newest layer has priority, but waits until the previous layer has been
 * dismissed.
 */
export function createLayerQueue() {
  let openLayerIds: string[] = [];
  let presentedLayerId: string | null = null;
  const changeSignal = createSignal();

  return {
    subscribe: changeSignal.subscribe,
    add(id: string) {
      openLayerIds = [...openLayerIds, id];
      changeSignal.notify();
      return () => {
        openLayerIds = openLayerIds.filter((other) => other !== id);
        changeSignal.notify();
      };
    },
    isNext: (id: string) => openLayerIds.at(-1) === id && (presentedLayerId ?? id) === id,
    isModalFree: () => presentedLayerId === null,
    /** Sets the layer whose modal is presented, or null once that modal has been dismissed. */
    setPresented(id: string | null) {
      presentedLayerId = id;
      changeSignal.notify();
    },
  };
}

export type LayerQueue = ReturnType<typeof createLayerQueue>;

/**
 * Provides the queue that a modal layer joins. The queue belongs to the surrounding layer or, if there is
 * none, to the app's root. `isOpen` is false while the surrounding layer cannot present nested layers.
 */
export const PresenterContext = createContext<{ queue: LayerQueue; isOpen: boolean } | null>(null);
