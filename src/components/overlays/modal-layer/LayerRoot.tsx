import { type ReactNode, useState } from 'react';
import { createLayerQueue, PresenterContext } from './layer-queue';

/** Stands once around the application, so that the layers of all screens take turns. */
export function LayerRoot({ children }: { children: ReactNode }) {
  const [presenter] = useState(() => ({ queue: createLayerQueue(), isOpen: true }));
  return <PresenterContext value={presenter}>{children}</PresenterContext>;
}
