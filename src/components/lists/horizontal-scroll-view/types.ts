/** Mouse gestures that a pager handles itself, because it moves one page at a time. */
export interface PagerMouseHandlers {
  /** Called when a mouse drag starts, with the current scroll offset. */
  onGrab: (offset: number) => void;
  /** Called when the drag ends. The velocity is in points per millisecond. */
  onRelease: (velocity: number, offset: number) => void;
  onTurn: (direction: 1 | -1) => void;
}
