import { useEffect, useRef, useState } from 'react';
import type { Move } from './deck-rules';
import type { DeckOptions } from './types';

/** Keeps the deck to one move at a time, and reports each once it has ended. */
export function useMoves(options: DeckOptions) {
  const latest = useRef(options);
  latest.current = options;
  const [isBusy, setBusy] = useState(false);
  const [moves] = useState(() => {
    let running: Move | null = null;
    return {
      /** Tells whether the move may start. */
      begin(move: Move) {
        if (running) return false;
        running = move;
        setBusy(true);
        return true;
      },
      end() {
        const move = running;
        running = null;
        setBusy(false);
        if (move === 'undo') latest.current.onUndo();
        else if (move) latest.current.onSwipe(move === 'like');
      },
    };
  });
  // A card that is still flying when the customer leaves counts all the same.
  useEffect(() => moves.end, [moves]);
  return { ...moves, isBusy };
}
