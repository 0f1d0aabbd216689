import { type RefObject, useEffect } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { useLatest } from '@/platform/use-latest';
import type { PagerMouseHandlers } from './types';

// The distance in points that the mouse has to move before a press counts as a drag.
const MIN_DRAG_DISTANCE = 5;
// Wheel events that are at most this many milliseconds apart belong to the same gesture.
const MAX_WHEEL_EVENT_GAP = 200;
// Wheel events of at least this many points come from a mouse wheel. Touchpads scroll in smaller steps.
const MIN_NOTCH_DISTANCE = 50;
// After a drag, the scroll view glides on as far as the mouse would have moved in this many milliseconds.
const GLIDE_DURATION = 200;
// Milliseconds after a drag until scroll snapping is turned on again.
const SNAP_RESTORE_DELAY = 600;

// If the scroll view is taller than this, the mouse wheel scrolls the page instead.
const MAX_HEIGHT_FOR_WHEEL_SCROLLING = 100;

const isScrollingDisabled = (node: HTMLElement) => getComputedStyle(node).overflowX === 'hidden';

/**
 * Converts vertical wheel gestures that start on the element into horizontal scrolling. When the element
 * reaches its end, the rest of the gesture scrolls the page. The browser handles horizontal wheel gestures.
 */
function addWheelScrolling(node: HTMLElement) {
  let lastEventTime = 0;
  let isHandlingGesture = false;
  const canScroll = ({ deltaX, deltaY, shiftKey, ctrlKey }: WheelEvent) => {
    if (shiftKey || ctrlKey || Math.abs(deltaX) >= Math.abs(deltaY)) return false;
    const remainingDistance =
      deltaY > 0 ? node.scrollWidth - node.clientWidth - node.scrollLeft : node.scrollLeft;
    return (
      remainingDistance >= 1 &&
      node.clientHeight < MAX_HEIGHT_FOR_WHEEL_SCROLLING &&
      !isScrollingDisabled(node)
    );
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
 * Turns one page per horizontal mouse wheel gesture. Scrolling with Shift counts as horizontal. With native
 * scrolling, one notch of the wheel would not move the pager far enough, so it would snap back. The browser
 * handles touchpad gestures.
 */
function addWheelPaging(node: HTMLElement, onTurnPage: PagerMouseHandlers['onTurnPage']) {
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
    if (isNewGesture) onTurnPage(distance > 0 ? 1 : -1);
  };
  node.addEventListener('wheel', onWheel, { passive: false });
  return () => node.removeEventListener('wheel', onWheel);
}

function addDragScrolling(
  node: HTMLElement,
  { onDragStart, onDragEnd }: Omit<PagerMouseHandlers, 'onTurnPage'>,
) {
  let dragStart: { x: number; scrollLeft: number } | null = null;
  let isDragging = false;
  let lastMove = { x: 0, timeStamp: 0, velocity: 0 };
  const initialSnapType = node.style.scrollSnapType;
  let snapTimer: ReturnType<typeof setTimeout>;

  const onPointerDown = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0 || isScrollingDisabled(node)) return;
    dragStart = { x: event.clientX, scrollLeft: node.scrollLeft };
    lastMove = { x: event.clientX, timeStamp: event.timeStamp, velocity: 0 };
    isDragging = false;
  };
  const onPointerMove = (event: PointerEvent) => {
    if (!dragStart) return;
    if (!isDragging) {
      if (Math.abs(event.clientX - dragStart.x) < MIN_DRAG_DISTANCE || node.scrollWidth <= node.clientWidth)
        return;
      isDragging = true;
      node.setPointerCapture(event.pointerId);
      clearTimeout(snapTimer);
      node.style.scrollSnapType = 'none';
      onDragStart(node.scrollLeft);
      dragStart = { x: event.clientX, scrollLeft: node.scrollLeft };
    }
    const elapsedTime = Math.max(event.timeStamp - lastMove.timeStamp, 1);
    lastMove = {
      x: event.clientX,
      timeStamp: event.timeStamp,
      velocity: (lastMove.x - event.clientX) / elapsedTime,
    };
    node.scrollLeft = dragStart.scrollLeft + dragStart.x - event.clientX;
  };
  const onPointerUp = (event: PointerEvent) => {
    if (dragStart && isDragging) {
      onDragEnd(event.timeStamp - lastMove.timeStamp < 50 ? lastMove.velocity : 0, node.scrollLeft);
      // Restore scroll snapping once the pager has stopped moving.
      snapTimer = setTimeout(() => {
        node.style.scrollSnapType = initialSnapType;
      }, SNAP_RESTORE_DELAY);
    }
    dragStart = null;
  };
  const onClick = (event: MouseEvent) => {
    if (!isDragging) return;
    isDragging = false;
    event.preventDefault();
    event.stopPropagation();
  };
  // Prevents the browser from dragging images and links, and from selecting text.
  const preventDefault = (event: Event) => event.preventDefault();

  node.addEventListener('pointerdown', onPointerDown);
  node.addEventListener('pointermove', onPointerMove);
  node.addEventListener('pointerup', onPointerUp);
  node.addEventListener('pointercancel', onPointerUp);
  node.addEventListener('click', onClick, true);
  node.addEventListener('dragstart', preventDefault);
  node.addEventListener('selectstart', preventDefault);
  return () => {
    node.removeEventListener('pointerdown', onPointerDown);
    node.removeEventListener('pointermove', onPointerMove);
    node.removeEventListener('pointerup', onPointerUp);
    node.removeEventListener('pointercancel', onPointerUp);
    node.removeEventListener('click', onClick, true);
    node.removeEventListener('dragstart', preventDefault);
    node.removeEventListener('selectstart', preventDefault);
  };
}

/**
 * Lets customers scroll with the mouse wheel and by dragging. With `pagerHandlers`, these gestures turn the
 * pages of a pager.
 */
export function useMouseScrolling(
  scrollViewRef: RefObject<ScrollViewInstance | null>,
  pagerHandlers?: PagerMouseHandlers,
) {
  const pagerHandlersRef = useLatest(pagerHandlers);
  const isPager = pagerHandlers !== undefined;
  useEffect(() => {
    const node = scrollViewRef.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const glide = (velocity: number) =>
      node.scrollBy({ left: velocity * GLIDE_DURATION, behavior: 'smooth' });
    const removeDragScrolling = addDragScrolling(node, {
      onDragStart: (offset) => pagerHandlersRef.current?.onDragStart(offset),
      onDragEnd: (velocity, offset) => (pagerHandlersRef.current?.onDragEnd ?? glide)(velocity, offset),
    });
    const removeWheelHandler = isPager
      ? addWheelPaging(node, (direction) => pagerHandlersRef.current?.onTurnPage(direction))
      : addWheelScrolling(node);
    return () => {
      removeDragScrolling();
      removeWheelHandler();
    };
  }, [scrollViewRef, isPager]);
}
