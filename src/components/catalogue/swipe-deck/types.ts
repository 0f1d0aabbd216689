import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Move, Size } from './deck-rules';

export interface DeckOptions {
  size: Size;
  currentIndex: number;
  /** Whether customers can swipe. False if there is no card or if something covers the deck. */
  enabled: boolean;
  /** Called after the swiped card has left the screen. */
  onSwipe: (liked: boolean) => void;
  /** Called after an undo has brought back the previous card. */
  onUndo: () => void;
}

export interface DeckMotion<Values> {
  isBusy: boolean;
  play: (move: Move) => void;
  /** The animation values, which differ between platforms. */
  values: Values;
}

export interface MotionProps<Values> {
  motion: DeckMotion<Values>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
