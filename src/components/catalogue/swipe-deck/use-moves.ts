import { useEffect, useState } from 'react';
import { useLatest } from '@/platform/use-latest';
import type { Move } from './deck-rules';
import type { DeckOptions } from './types';

/** Allows only one move at a time. Calls `onSwipe` or `onUndo` when a move has ended. */
export function useMoves(options: DeckOptions) {
  const optionsRef = useLatest(options);
  const [isBusy, setBusy] = useState(false);
  const [moves] = useState(() => {
    let currentMove: Move | null = null;
    return {
      /** Returns false if another move is still running. */
      startMove(move: Move) {
        if (currentMove) return false;
        currentMove = move;
        setBusy(true);
        return true;
      },
      finishMove() {
        const move = currentMove;
        currentMove = null;
        setBusy(false);
        if (move === 'undo') optionsRef.current.onUndo();
        else if (move) optionsRef.current.onSwipe(move === 'like');
      },
    };
  });
  // Finish the move on unmount, so that a swipe counts even if the customer leaves during its animation.
  useEffect(() => moves.finishMove, [moves]);
  return { ...moves, isBusy };
}
