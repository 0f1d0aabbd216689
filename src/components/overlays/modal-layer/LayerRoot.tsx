import { type ReactNode, useState } from 'react';
import { createLayerQueue, PresenterContext } from './layer-queue';

/** Wraps the application once, so that the layers of all screens share one queue. */
export function LayerRoot({ children }: { children: ReactNode }) {
  const [presenter] = useState(() => ({ queue: createLayerQueue(), isOpen: true }));
  return <PresenterContext value={presenter}>{children}</PresenterContext>;
}
