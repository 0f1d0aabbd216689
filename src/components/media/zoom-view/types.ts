import type { ReactNode } from 'react';

export interface ZoomViewProps {
  /** Called on a press that neither moves nor zooms the content. */
  onPress: () => void;
  /** The content, which has to adapt to the size of its container. */
  children: ReactNode;
}
