import type { ReactNode } from 'react';

export interface RowAction {
  text: string;
  onPress?: () => void;
}

/**
 * A list row that reveals actions on a swipe to the left. Offer the same actions in the row itself, because
 * not all customers can swipe.
 */
export interface SwipeableRowProps {
  rightActions?: readonly RowAction[];
  children?: ReactNode;
}
