import { type RefObject, useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { PagerMouseHandlers } from './types';

// Points that the mouse has to move before a press counts as a drag.
const MIN_DRAG_DISTANCE = 5;
// Wheel events that are at most this many milliseconds apart belong to the same gesture.
const MAX_WHEEL_EVENT_GAP = 200;
// A mouse wheel scrolls at least this many points at once, a touchpad fewer.
const MIN_NOTCH_DISTANCE = 50;
const GLIDE_DURATION = 200;
const SNAP_RESTORE_DELAY = 600;

// If the scroll view is taller than this, the mouse wheel scrolls the page instead.
const MAX_WHEEL_HEIGHT = 100;

const isScrollingDisabled = (node: HTMLElement) => getComputedStyle(node).overflowX === 'hidden';

/**
 * Scrolls the element sideways during a vertical wheel gesture that starts over it. Once the element has
 * reached its end, the gesture scrolls the page. Horizontal wheel events are left to the browser.
 */
function addWheelScrolling(node: HTMLElement) {
  let lastEventTime = 0;
  let isHandlingGesture = false;
  const canScroll = ({ deltaX, deltaY, shiftKey, ctrlKey }: WheelEvent) => {
    if (shiftKey || ctrlKey || Math.abs(deltaX) >= Math.abs(deltaY)) return false;
    const remainingDistance =
      deltaY > 0 ? node.scrollWidth - node.clientWidth - node.scrollLeft : node.scrollLeft;
    return remainingDistance >= 1 && node.clientHeight < MAX_WHEEL_HEIGHT && !isScrollingDisabled(node);
  };
  const onWindowWheel = ({ timeStamp, target }: WheelEvent) => {
    if (timeStamp - lastEventTime > MAX_WHEEL_EVENT_GAP) isHandlingGesture = node.contains(target as Node);
    lastEventTime = timeStamp;
  };
  const onWheel = (event: WheelEvent) => {
    isHandlingGesture &&= canScroll(event);
    if (!isHandlingGesture) return;
    event.preventDefault();
    node.scrollBy({ left: event.deltaY });
  };
  window.addEventListener('wheel', onWindowWheel, { capture: true, passive: true });
  node.addEventListener('wheel', onWheel, { passive: false });
  return () => {
    window.removeEventListener('wheel', onWindowWheel, { capture: true });
    node.removeEventListener('wheel', onWheel);
  };
}

/**
 * Turns one page per horizontal or Shift+wheel gesture of a mouse. One notch of the wheel is too short for
 * native scrolling, so the pager would snap back. Touchpad gestures are left to the browser.
 */
function addWheelPaging(node: HTMLElement, onTurn: PagerMouseHandlers['onTurn']) {
  let lastEventTime = 0;
  let isMouseWheel = false;
  const onWheel = (event: WheelEvent) => {
    const { deltaX, deltaY, shiftKey, timeStamp } = event;
    if ((!shiftKey && Math.abs(deltaX) <= Math.abs(deltaY)) || isScrollingDisabled(node)) return;
    const distance = deltaX || deltaY;
    const isNewGesture = timeStamp - lastEventTime > MAX_WHEEL_EVENT_GAP;
    lastEventTime = timeStamp;
    if (isNewGesture) isMouseWheel = Math.abs(distance) >= MIN_NOTCH_DISTANCE;
    if (!isMouseWheel) return;
    event.preventDefault();
    if (isNewGesture) onTurn(distance > 0 ? 1 : -1);
  };
  node.addEventListener('wheel', onWheel, { passive: false });
  return () => node.removeEventListener('wheel', onWheel);
}

function addDragScrolling(node: HTMLElement, { onGrab, onRelease }: Omit<PagerMouseHandlers, 'onTurn'>) {
  let start: { x: number; left: number } | null = null;
  let isDragging = false;
  let lastMove = { x: 0, at: 0, velocity: 0 };
  const initialSnapType = node.style.scrollSnapType;
  let snapTimer: ReturnType<typeof setTimeout>;

  const onDown = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0 || isScrollingDisabled(node)) return;
    start = { x: event.clientX, left: node.scrollLeft };
    lastMove = { x: event.clientX, at: event.timeStamp, velocity: 0 };
    isDragging = false;
  };
  const onMove = (event: PointerEvent) => {
    if (!start) return;
    if (!isDragging) {
      if (Math.abs(event.clientX - start.x) < MIN_DRAG_DISTANCE || node.scrollWidth <= node.clientWidth)
        return;
      isDragging = true;
      node.setPointerCapture(event.pointerId);
      clearTimeout(snapTimer);
      node.style.scrollSnapType = 'none';
      onGrab(node.scrollLeft);
      start = { x: event.clientX, left: node.scrollLeft };
    }
    const time = Math.max(event.timeStamp - lastMove.at, 1);
    lastMove = { x: event.clientX, at: event.timeStamp, velocity: (lastMove.x - event.clientX) / time };
    node.scrollLeft = start.left + start.x - event.clientX;
  };
  const onUp = (event: PointerEvent) => {
    if (start && isDragging) {
      onRelease(event.timeStamp - lastMove.at < 50 ? lastMove.velocity : 0, node.scrollLeft);
      // Restore scroll snapping once the pager has stopped moving.
      snapTimer = setTimeout(() => {
        node.style.scrollSnapType = initialSnapType;
      }, SNAP_RESTORE_DELAY);
    }
    start = null;
  };
  const onClick = (event: MouseEvent) => {
    if (!isDragging) return;
    isDragging = false;
    event.preventDefault();
    event.stopPropagation();
  };
  // Prevents the browser from dragging images and links, and from selecting text.
  const preventDefault = (event: Event) => event.preventDefault();

  node.addEventListener('pointerdown', onDown);
  node.addEventListener('pointermove', onMove);
  node.addEventListener('pointerup', onUp);
  node.addEventListener('pointercancel', onUp);
  node.addEventListener('click', onClick, true);
  node.addEventListener('dragstart', preventDefault);
  node.addEventListener('selectstart', preventDefault);
  return () => {
    node.removeEventListener('pointerdown', onDown);
    node.removeEventListener('pointermove', onMove);
    node.removeEventListener('pointerup', onUp);
    node.removeEventListener('pointercancel', onUp);
    node.removeEventListener('click', onClick, true);
    node.removeEventListener('dragstart', preventDefault);
    node.removeEventListener('selectstart', preventDefault);
  };
}

/**
 * Lets customers scroll with the mouse wheel and by dragging. With `pagerHandlers`, this turns one page at a
 * time.
 */
export function useMouseScrolling(
  scrollViewRef: RefObject<ScrollViewInstance | null>,
  pagerHandlers?: PagerMouseHandlers,
) {
  const handlersRef = useRef(pagerHandlers);
  handlersRef.current = pagerHandlers;
  const isPager = pagerHandlers !== undefined;
  useEffect(() => {
    const node = scrollViewRef.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const glide = (velocity: number) =>
      node.scrollBy({ left: velocity * GLIDE_DURATION, behavior: 'smooth' });
    const removeDragScrolling = addDragScrolling(node, {
      onGrab: (offset) => handlersRef.current?.onGrab(offset),
      onRelease: (velocity, offset) => (handlersRef.current?.onRelease ?? glide)(velocity, offset),
    });
    const removeWheelHandler = isPager
      ? addWheelPaging(node, (direction) => handlersRef.current?.onTurn(direction))
      : addWheelScrolling(node);
    return () => {
      removeDragScrolling();
      removeWheelHandler();
    };
  }, [scrollViewRef, isPager]);
}
