import type { ReactNode } from 'react';

export interface RowAction {
  text: string;
  onPress?: () => void;
}

/** A row of a list with actions behind its right edge. Not everybody can swipe, so the row itself offers the same. */
export interface SwipeableRowProps {
  rightActions?: readonly RowAction[];
  children?: ReactNode;
}
