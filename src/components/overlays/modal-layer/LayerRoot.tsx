import { type ReactNode, useState } from 'react';
import { createLayerQueue, PresenterContext } from './layer-queue';

/** Provides the queue that the modal layers of all screens share. Mount this once, around the app. */
export function LayerRoot({ children }: { children: ReactNode }) {
  const [presenter] = useState(() => ({ queue: createLayerQueue(), isOpen: true }));
  return <PresenterContext value={presenter}>{children}</PresenterContext>;
}
