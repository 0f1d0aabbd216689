/** The handlers of a pager, which moves one page at a time. */
export interface PageMoves {
  /** The mouse begins to drag, with the scroller at this offset. */
  onGrab: (offset: number) => void;
  /** The drag has ended; the velocity is in points per millisecond. */
  onRelease: (velocity: number, offset: number) => void;
  onTurn: (direction: 1 | -1) => void;
}
