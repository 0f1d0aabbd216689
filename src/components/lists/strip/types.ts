/** For pages, which move one at a time. */
export interface PageMoves {
  /** The mouse begins to drag, with the scroller at this offset. */
  onGrab: (offset: number) => void;
  /** The mouse let go, at so many points per millisecond. */
  onRelease: (velocity: number, offset: number) => void;
  onTurn: (direction: 1 | -1) => void;
}
