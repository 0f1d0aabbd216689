import { type CSSProperties, type PointerEvent, useEffect, useRef } from 'react';
import { t } from '@/core/locale';
import { useLatest } from '@/platform/use-latest';
import type { ZoomViewProps } from './types';
import { DEFAULT_ZOOM, pan, zoomAt } from './zoom';

/** The distance in points that a pointer may move during a tap. */
const MAX_TAP_MOVEMENT = 5;
const DOUBLE_TAP_DELAY = 250;
const DOUBLE_TAP_SCALE = 2.5;

type Point = { x: number; y: number };

/** Returns the midpoint between all fingers, and the largest distance of a finger from the midpoint. */
function measureFingers(points: Point[]) {
  const getMean = (axis: 'x' | 'y') => points.reduce((sum, point) => sum + point[axis], 0) / points.length;
  const middle = { x: getMean('x'), y: getMean('y') };
  const spread = Math.max(...points.map(({ x, y }) => Math.hypot(x - middle.x, y - middle.y)));
  return { middle, spread };
}

/** Returns the position of a pointer, relative to the middle of the frame. */
function getPointerPosition({ currentTarget, clientX, clientY }: MouseEvent | PointerEvent): Point {
  const { left, top, width, height } = (currentTarget as HTMLElement).getBoundingClientRect();
  return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
}

/** Zooms with the mouse wheel, a double click or two fingers. Calls `onPress` on a single click. */
export function ZoomView({ onPress, children }: ZoomViewProps) {
  const frameRef = useRef<HTMLButtonElement>(null);
  const contentRef = useRef<HTMLSpanElement>(null);
  const zoomRef = useRef(DEFAULT_ZOOM);
  const fingerPositions = useRef(new Map<number, Point>()).current;
  const dragDistanceRef = useRef(0);
  const pressTimerRef = useRef<ReturnType<typeof setTimeout>>(undefined);

  function updateZoom(factor: number, point: Point, offset: Point = { x: 0, y: 0 }) {
    const { clientWidth: width, clientHeight: height } = frameRef.current!;
    const windowSize = { width, height };
    zoomRef.current = pan(zoomAt(zoomRef.current, factor, point, windowSize), offset, windowSize);
    const { scale, x, y } = zoomRef.current;
    contentRef.current!.style.transform = `translate(${x}px, ${y}px) scale(${scale})`;
  }

  const updateZoomRef = useLatest(updateZoom);
  useEffect(() => {
    const element = frameRef.current!;
    const onWheel = (event: WheelEvent) => {
      event.preventDefault();
      const pixelsPerUnit = event.deltaMode === WheelEvent.DOM_DELTA_LINE ? 20 : 1;
      updateZoomRef.current(Math.exp(-event.deltaY * pixelsPerUnit * 0.002), getPointerPosition(event));
    };
    // React's wheel listeners are passive, so they can't prevent the page from scrolling or zooming.
    element.addEventListener('wheel', onWheel, { passive: false });
    return () => {
      element.removeEventListener('wheel', onWheel);
    };
  }, []);
  useEffect(() => () => clearTimeout(pressTimerRef.current), []);

  function onPointerMove(event: PointerEvent) {
    const previousPoint = fingerPositions.get(event.pointerId);
    if (!previousPoint) return;
    const previousFingers = measureFingers([...fingerPositions.values()]);
    const point = getPointerPosition(event);
    fingerPositions.set(event.pointerId, point);
    const currentFingers = measureFingers([...fingerPositions.values()]);
    dragDistanceRef.current += Math.hypot(point.x - previousPoint.x, point.y - previousPoint.y);
    const offset = {
      x: currentFingers.middle.x - previousFingers.middle.x,
      y: currentFingers.middle.y - previousFingers.middle.y,
    };
    updateZoom(
      previousFingers.spread > 0 ? currentFingers.spread / previousFingers.spread : 1,
      previousFingers.middle,
      offset,
    );
  }

  function onPointerUp(event: PointerEvent) {
    const isLastFinger = fingerPositions.delete(event.pointerId) && fingerPositions.size === 0;
    if (!isLastFinger || dragDistanceRef.current > MAX_TAP_MOVEMENT || event.type === 'pointercancel') return;
    const isDoubleClick = pressTimerRef.current !== undefined;
    clearTimeout(pressTimerRef.current);
    pressTimerRef.current = undefined;
    if (isDoubleClick)
      updateZoom(zoomRef.current.scale > 1 ? 0 : DOUBLE_TAP_SCALE, getPointerPosition(event));
    else
      pressTimerRef.current = setTimeout(() => {
        pressTimerRef.current = undefined;
        onPress();
      }, DOUBLE_TAP_DELAY);
  }

  return (
    <button
      ref={frameRef}
      type="button"
      aria-label={t('ui.alert.close')}
      // Only handle clicks from the keyboard here. Clicks with a pointer are handled in `onPointerUp`.
      onClick={({ detail }) => detail === 0 && onPress()}
      onPointerDown={(event) => {
        if (event.button !== 0) return;
        event.currentTarget.setPointerCapture(event.pointerId);
        if (fingerPositions.size === 0) dragDistanceRef.current = 0;
        else dragDistanceRef.current = Number.POSITIVE_INFINITY;
        fingerPositions.set(event.pointerId, getPointerPosition(event));
      }}
      onPointerMove={onPointerMove}
      onPointerUp={onPointerUp}
      onPointerCancel={onPointerUp}
      style={frameStyle}
    >
      <span ref={contentRef} style={contentStyle}>
        {children}
      </span>
    </button>
  );
}

const frameStyle: CSSProperties = {
  position: 'relative',
  flex: 1,
  padding: 0,
  border: 0,
  overflow: 'hidden',
  background: 'none',
  touchAction: 'none',
};
const contentStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  pointerEvents: 'none',
};
