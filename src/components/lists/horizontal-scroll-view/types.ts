/** Handlers for mouse gestures on a pager, which moves one page at a time instead of scrolling freely. */
export interface PagerMouseHandlers {
  /** Called when a mouse drag starts, with the current scroll offset. */
  onDragStart: (offset: number) => void;
  /** Called when the drag ends. The velocity is in points per millisecond. */
  onDragEnd: (velocity: number, offset: number) => void;
  /** Called when a wheel gesture turns the page. 1 is the next page, and -1 is the previous one. */
  onTurnPage: (direction: 1 | -1) => void;
}
