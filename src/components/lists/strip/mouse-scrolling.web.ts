import { type RefObject, useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { PageMoves } from './types';

// A pointer that moves fewer points than this counts as a click.
const CLICK = 5;
// Wheel events within this many milliseconds belong to one gesture.
const TURN = 200;
const NOTCH = 50;
const GLIDE = 200;
const REST = 600;

// Over a strip taller than this, the wheel scrolls the page.
const LOW = 100;

const isFixed = (node: HTMLElement) => getComputedStyle(node).overflowX === 'hidden';

/**
 * A vertical wheel gesture that starts over a low strip scrolls the strip to its end, and then the page. Horizontal
 * wheel events are left to the browser.
 */
function followWheel(node: HTMLElement) {
  let last = 0;
  let isOurs = false;
  const canFollow = ({ deltaX, deltaY, shiftKey, ctrlKey }: WheelEvent) => {
    if (shiftKey || ctrlKey || Math.abs(deltaX) >= Math.abs(deltaY)) return false;
    const left = deltaY > 0 ? node.scrollWidth - node.clientWidth - node.scrollLeft : node.scrollLeft;
    return left >= 1 && node.clientHeight < LOW && !isFixed(node);
  };
  const onAnyWheel = ({ timeStamp, target }: WheelEvent) => {
    if (timeStamp - last > TURN) isOurs = node.contains(target as Node);
    last = timeStamp;
  };
  const onWheel = (event: WheelEvent) => {
    isOurs &&= canFollow(event);
    if (!isOurs) return;
    event.preventDefault();
    node.scrollBy({ left: event.deltaY });
  };
  window.addEventListener('wheel', onAnyWheel, { capture: true, passive: true });
  node.addEventListener('wheel', onWheel, { passive: false });
  return () => {
    window.removeEventListener('wheel', onAnyWheel, { capture: true });
    node.removeEventListener('wheel', onWheel);
  };
}

/**
 * Turns one page per horizontal or Shift+wheel gesture. Touchpads scroll natively, but after one notch of a mouse
 * wheel the pager would snap back.
 */
function turnPages(node: HTMLElement, onTurn: PageMoves['onTurn']) {
  let last = 0;
  let isOurs = false;
  const onWheel = (event: WheelEvent) => {
    const { deltaX, deltaY, shiftKey, timeStamp } = event;
    if ((!shiftKey && Math.abs(deltaX) <= Math.abs(deltaY)) || isFixed(node)) return;
    const distance = deltaX || deltaY;
    const isNewTurn = timeStamp - last > TURN;
    last = timeStamp;
    if (isNewTurn) isOurs = Math.abs(distance) >= NOTCH;
    if (!isOurs) return;
    event.preventDefault();
    if (isNewTurn) onTurn(distance > 0 ? 1 : -1);
  };
  node.addEventListener('wheel', onWheel, { passive: false });
  return () => node.removeEventListener('wheel', onWheel);
}

function followDrag(node: HTMLElement, { onGrab, onRelease }: Omit<PageMoves, 'onTurn'>) {
  let start: { x: number; left: number } | null = null;
  let isDragging = false;
  let last = { x: 0, at: 0, velocity: 0 };
  const snap = node.style.scrollSnapType;
  let rest: ReturnType<typeof setTimeout>;

  const onDown = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0 || isFixed(node)) return;
    start = { x: event.clientX, left: node.scrollLeft };
    last = { x: event.clientX, at: event.timeStamp, velocity: 0 };
    isDragging = false;
  };
  const onMove = (event: PointerEvent) => {
    if (!start) return;
    if (!isDragging) {
      if (Math.abs(event.clientX - start.x) < CLICK || node.scrollWidth <= node.clientWidth) return;
      isDragging = true;
      node.setPointerCapture(event.pointerId);
      clearTimeout(rest);
      node.style.scrollSnapType = 'none';
      onGrab(node.scrollLeft);
      start = { x: event.clientX, left: node.scrollLeft };
    }
    const time = Math.max(event.timeStamp - last.at, 1);
    last = { x: event.clientX, at: event.timeStamp, velocity: (last.x - event.clientX) / time };
    node.scrollLeft = start.left + start.x - event.clientX;
  };
  const onUp = (event: PointerEvent) => {
    if (start && isDragging) {
      onRelease(event.timeStamp - last.at < 50 ? last.velocity : 0, node.scrollLeft);
      // Restores scroll snapping once the pager has stopped.
      rest = setTimeout(() => {
        node.style.scrollSnapType = snap;
      }, REST);
    }
    start = null;
  };
  const onClick = (event: MouseEvent) => {
    if (!isDragging) return;
    isDragging = false;
    event.preventDefault();
    event.stopPropagation();
  };
  // Keeps the browser from dragging pictures and links and from selecting text.
  const refuse = (event: Event) => event.preventDefault();

  node.addEventListener('pointerdown', onDown);
  node.addEventListener('pointermove', onMove);
  node.addEventListener('pointerup', onUp);
  node.addEventListener('pointercancel', onUp);
  node.addEventListener('click', onClick, true);
  node.addEventListener('dragstart', refuse);
  node.addEventListener('selectstart', refuse);
  return () => {
    node.removeEventListener('pointerdown', onDown);
    node.removeEventListener('pointermove', onMove);
    node.removeEventListener('pointerup', onUp);
    node.removeEventListener('pointercancel', onUp);
    node.removeEventListener('click', onClick, true);
    node.removeEventListener('dragstart', refuse);
    node.removeEventListener('selectstart', refuse);
  };
}

/** Lets a mouse scroll the strip by wheel and by dragging. */
export function useMouseScrolling(scroller: RefObject<ScrollViewInstance | null>, pages?: PageMoves) {
  const latest = useRef(pages);
  latest.current = pages;
  const hasPages = pages !== undefined;
  useEffect(() => {
    const node = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const glide = (velocity: number) => node.scrollBy({ left: velocity * GLIDE, behavior: 'smooth' });
    const endDrag = followDrag(node, {
      onGrab: (offset) => latest.current?.onGrab(offset),
      onRelease: (velocity, offset) => (latest.current?.onRelease ?? glide)(velocity, offset),
    });
    const endWheel = hasPages
      ? turnPages(node, (direction) => latest.current?.onTurn(direction))
      : followWheel(node);
    return () => {
      endDrag();
      endWheel();
    };
  }, [scroller, hasPages]);
}
