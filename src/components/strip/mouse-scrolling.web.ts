/*
 * Adds wheel and mouse-drag scrolling to a horizontal scroll view on the web. The hook takes the
 * DOM node from the ref and attaches two independent sets of listeners, one for the wheel and one
 * for dragging, and removes them when the effect ends. Without `pages`, the strip scrolls freely
 * and glides on after a drag. With `pages`, the callbacks decide where it goes after a turn of the
 * wheel or a release.
 */
import { type RefObject, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import type { PageMoves } from './types';

// A pointer that has moved less has clicked.
const CLICK = 5;
// Events of the wheel that follow each other faster belong to one turn.
const TURN = 200;
/**
 * Milliseconds of travel at the release velocity: 0.5 pixels per millisecond glides on by 100
 * pixels.
 */
const GLIDE = 200;
const REST = 600;

/**
 * Read from the computed style at each event, so a strip that becomes fixed later stops responding
 * without new listeners.
 */
const isFixed = (node: HTMLElement) => getComputedStyle(node).overflowX === 'hidden';

/**
 * A turn of the wheel that begins over the strip moves it sideways; one that began elsewhere goes on scrolling the
 * page. At its end the strip leaves the wheel to the page.
 */
function followWheel(node: HTMLElement, onTurn?: PageMoves['onTurn']) {
  let last = 0;
  let isOurs = false;
  const onWheel = (event: WheelEvent) => {
    // `last` is updated for wheel events anywhere in the window. If the page scrolls at 1000 ms
    // and the strip slides under the pointer by 1100 ms, the turn isn't new and still belongs to
    // the page.
    const isNewTurn = event.timeStamp - last > TURN;
    last = event.timeStamp;
    if (!node.contains(event.target as Node) || isFixed(node)) {
      isOurs = false;
      return;
    }
    // A mostly sideways movement is left to the browser, which scrolls the strip natively.
    if (Math.abs(event.deltaX) >= Math.abs(event.deltaY)) return;
    const end = node.scrollWidth - node.clientWidth;
    // `scrollLeft` can be fractional while the two widths are rounded, so the strip may stop just
    // short of `end`. The margin of 1 counts that as the end.
    const canMove = event.deltaY > 0 ? node.scrollLeft < end - 1 : node.scrollLeft > 0;
    if (isNewTurn) isOurs = canMove;
    // Ownership is settled at the start of a turn. A turn that carries the strip to its end
    // therefore doesn't spill over into the page; the next one does.
    if (!isOurs) return;
    event.preventDefault();
    // Pages move once per turn, however many wheel events it consists of.
    if (!onTurn) node.scrollBy({ left: event.deltaY });
    else if (isNewTurn) onTurn(event.deltaY > 0 ? 1 : -1);
  };
  // Browsers may treat wheel listeners on the window as passive, and `preventDefault` would then
  // be ignored.
  window.addEventListener('wheel', onWheel, { passive: false });
  return () => window.removeEventListener('wheel', onWheel);
}

function followDrag(node: HTMLElement, onRelease: PageMoves['onRelease']) {
  let start: { x: number; left: number } | null = null;
  let isDragging = false;
  let last = { x: 0, at: 0, velocity: 0 };
  const snap = node.style.scrollSnapType;
  let rest: ReturnType<typeof setTimeout>;

  const onDown = (event: PointerEvent) => {
    // Touch and pen are excluded because the browser already scrolls for them.
    if (event.pointerType !== 'mouse' || event.button !== 0 || isFixed(node)) return;
    start = { x: event.clientX, left: node.scrollLeft };
    last = { x: event.clientX, at: event.timeStamp, velocity: 0 };
    isDragging = false;
  };
  const onMove = (event: PointerEvent) => {
    if (!start) return;
    const distance = event.clientX - start.x;
    if (!isDragging) {
      if (Math.abs(distance) < CLICK || node.scrollWidth <= node.clientWidth) return;
      isDragging = true;
      // Keeps move and release events coming to the strip when the pointer leaves it.
      node.setPointerCapture(event.pointerId);
      // A restore still pending from the previous drag would switch snapping back on in the middle
      // of this one.
      clearTimeout(rest);
      node.style.scrollSnapType = 'none';
    }
    const time = Math.max(event.timeStamp - last.at, 1);
    // Positive when the mouse moves left, which is the direction in which `scrollLeft` grows: from
    // x 300 to 290 in 10 ms gives 1. The minimum of 1 ms above prevents division by zero.
    last = { x: event.clientX, at: event.timeStamp, velocity: (last.x - event.clientX) / time };
    node.scrollLeft = start.left - distance;
  };
  const onUp = (event: PointerEvent) => {
    if (start && isDragging) {
      // If the mouse was held still for 50 ms or more before the release, the old velocity no
      // longer applies and the strip stays put.
      onRelease(event.timeStamp - last.at < 50 ? last.velocity : 0);
      // Pages catch again once they have come to rest.
      rest = setTimeout(() => {
        node.style.scrollSnapType = snap;
      }, REST);
    }
    // `isDragging` stays set, because the click event follows the release and `onClick` needs to
    // recognise it as the end of a drag.
    start = null;
  };
  const onClick = (event: MouseEvent) => {
    if (!isDragging) return;
    isDragging = false;
    // Runs in the capture phase, so a button or link inside the strip never receives the click
    // that ends a drag.
    event.preventDefault();
    event.stopPropagation();
  };
  // Pictures and links would be dragged themselves.
  const onDragStart = (event: DragEvent) => event.preventDefault();

  node.addEventListener('pointerdown', onDown);
  node.addEventListener('pointermove', onMove);
  node.addEventListener('pointerup', onUp);
  node.addEventListener('pointercancel', onUp);
  node.addEventListener('click', onClick, true);
  node.addEventListener('dragstart', onDragStart);
  return () => {
    node.removeEventListener('pointerdown', onDown);
    node.removeEventListener('pointermove', onMove);
    node.removeEventListener('pointerup', onUp);
    node.removeEventListener('pointercancel', onUp);
    node.removeEventListener('click', onClick, true);
    node.removeEventListener('dragstart', onDragStart);
  };
}

/** Lets the mouse move what a finger can: by the wheel and by dragging. */
export function useMouseScrolling(scroller: RefObject<ScrollView | null>, pages?: PageMoves) {
  // The listeners read the callbacks through this ref, so new callbacks on a later render take
  // effect without attaching the listeners again. Only a change between having pages and having
  // none does that.
  const latest = useRef(pages);
  latest.current = pages;
  const hasPages = pages !== undefined;
  useEffect(() => {
    const node = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const glide = (velocity: number) => node.scrollBy({ left: velocity * GLIDE, behavior: 'smooth' });
    const endDrag = followDrag(node, (velocity) => (latest.current?.onRelease ?? glide)(velocity));
    const endWheel = followWheel(
      node,
      hasPages ? (direction) => latest.current?.onTurn(direction) : undefined,
    );
    return () => {
      endDrag();
      endWheel();
    };
  }, [scroller, hasPages]);
}
