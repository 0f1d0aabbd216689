import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Move, Size } from './deck-rules';

export interface DeckOptions {
  size: Size;
  currentIndex: number;
  /** False while there is no card, or something covers the deck. */
  enabled: boolean;
  /** Called when the card has left. */
  onSwipe: (liked: boolean) => void;
  /** Called when the card before has come back. */
  onUndo: () => void;
}

export interface DeckMotion<Values> {
  isBusy: boolean;
  play: (move: Move) => void;
  /** The platform's own animation values. */
  values: Values;
}

export interface MovingProps<Values> {
  motion: DeckMotion<Values>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
