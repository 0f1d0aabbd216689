import { useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { isRecent } from '@/helpers/utils';
import type { CartLine } from './cart-lines';

/** Milliseconds for which a finger may still be on its way to the previous position of a line. */
const REACTION_TIME = 400;
/** The height of a button in pixels. After a smaller move, the finger can't hit another line's button. */
const MIN_DISTANCE = 44;

interface PreviousLayout {
  replacedAt: number;
  /** Each line's distance from the top of the window, by line ID. */
  tops: Map<number, number | undefined>;
}

// Jest's views can't be measured.
const getTop = (row?: ViewInstance): number | undefined => row?.getBoundingClientRect?.().top;

/**
 * Detects lines that have just moved because another line was removed or added. Compares their positions in
 * the window, because removing a line at the end of a scrolled list moves the lines above it down.
 */
export function useMovedLines(lines: readonly CartLine[]) {
  const rows = useRef(new Map<number, ViewInstance>()).current;
  const previousLayoutsRef = useRef<PreviousLayout[]>([]);
  const lineIds = lines.map(({ id }) => id).join();
  const previousLineIdsRef = useRef(lineIds);
  // Measure the rows during rendering, because the window still shows the previous lines then. Skip this if a
  // refreshed cart has the same lines. Otherwise, lines that the customer scrolls would count as moved.
  if (previousLineIdsRef.current !== lineIds) {
    previousLineIdsRef.current = lineIds;
    previousLayoutsRef.current = [
      ...previousLayoutsRef.current.filter(({ replacedAt }) => isRecent(replacedAt, REACTION_TIME)),
      { replacedAt: Date.now(), tops: new Map([...rows].map(([id, row]) => [id, getTop(row)])) },
    ];
  }

  return {
    getRowRef: (id: number) => (row: ViewInstance) => {
      rows.set(id, row);
      return () => void rows.delete(id);
    },
    hasJustMoved(id: number) {
      const top = getTop(rows.get(id)) ?? 0;
      return previousLayoutsRef.current.some(
        ({ replacedAt, tops }) =>
          isRecent(replacedAt, REACTION_TIME) && Math.abs((tops.get(id) ?? top) - top) >= MIN_DISTANCE,
      );
    },
  };
}
