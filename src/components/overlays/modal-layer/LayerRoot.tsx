import { type ReactNode, useState } from 'react';
import { createLayerQueue, PresenterContext } from './layer-queue';

/** Mount this once, around the app. It provides a queue that the modal layers of all screens share. */
export function LayerRoot({ children }: { children: ReactNode }) {
  const [presenter] = useState(() => ({ queue: createLayerQueue(), isOpen: true }));
  return <PresenterContext value={presenter}>{children}</PresenterContext>;
}
