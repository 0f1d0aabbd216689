/** For pages, which move one at a time. */
export interface PageMoves {
  /** The mouse let go, at so many points per millisecond. */
  onRelease: (velocity: number) => void;
  onTurn: (direction: 1 | -1) => void;
}
