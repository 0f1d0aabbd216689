import type { ReactNode } from 'react';

export interface ZoomViewProps {
  /** A press that neither moves nor zooms. */
  onPress: () => void;
  /** Fills whatever box it gets. */
  children: ReactNode;
}
