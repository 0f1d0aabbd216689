import { type CSSProperties, type PointerEvent, useEffect, useRef } from 'react';
import { t } from '@/core/locale';
import type { ZoomViewProps } from './types';
import { pan, whole, zoomAt } from './zoom';

/** How far a pointer may move and still count as a tap. */
const SLIP = 5;
const DOUBLE_TAP = 250;
const CLOSE_UP = 2.5;

type Point = { x: number; y: number };

/** The centre of the fingers and their distance from it. */
function grip(points: Point[]) {
  const mean = (axis: 'x' | 'y') => points.reduce((sum, point) => sum + point[axis], 0) / points.length;
  const middle = { x: mean('x'), y: mean('y') };
  const spread = Math.max(...points.map(({ x, y }) => Math.hypot(x - middle.x, y - middle.y)));
  return { middle, spread };
}

/** Where a pointer is, counted from the middle of the frame. */
function placeOf({ currentTarget, clientX, clientY }: MouseEvent | PointerEvent): Point {
  const { left, top, width, height } = (currentTarget as HTMLElement).getBoundingClientRect();
  return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
}

/** Zooms by wheel, by a double click and with two fingers; a single click is a press. */
export function ZoomView({ onPress, children }: ZoomViewProps) {
  const frame = useRef<HTMLButtonElement>(null);
  const picture = useRef<HTMLSpanElement>(null);
  const zoom = useRef(whole);
  const fingers = useRef(new Map<number, Point>()).current;
  const travelled = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  function change(factor: number, at: Point, by: Point = { x: 0, y: 0 }) {
    const { clientWidth: width, clientHeight: height } = frame.current!;
    const window = { width, height };
    zoom.current = pan(zoomAt(zoom.current, factor, at, window), by, window);
    const { scale, x, y } = zoom.current;
    picture.current!.style.transform = `translate(${x}px, ${y}px) scale(${scale})`;
  }

  const latestChange = useRef(change);
  latestChange.current = change;
  useEffect(() => {
    const element = frame.current!;
    const turn = (event: WheelEvent) => {
      event.preventDefault();
      const lines = event.deltaMode === WheelEvent.DOM_DELTA_LINE ? 20 : 1;
      latestChange.current(Math.exp(-event.deltaY * lines * 0.002), placeOf(event));
    };
    // React's wheel listener is passive and could not keep the page from scrolling or zooming.
    element.addEventListener('wheel', turn, { passive: false });
    return () => {
      element.removeEventListener('wheel', turn);
    };
  }, []);
  useEffect(() => () => clearTimeout(timer.current), []);

  function move(event: PointerEvent) {
    const last = fingers.get(event.pointerId);
    if (!last) return;
    const before = grip([...fingers.values()]);
    const point = placeOf(event);
    fingers.set(event.pointerId, point);
    const after = grip([...fingers.values()]);
    travelled.current += Math.hypot(point.x - last.x, point.y - last.y);
    const by = { x: after.middle.x - before.middle.x, y: after.middle.y - before.middle.y };
    change(before.spread > 0 ? after.spread / before.spread : 1, before.middle, by);
  }

  function release(event: PointerEvent) {
    const isLast = fingers.delete(event.pointerId) && fingers.size === 0;
    if (!isLast || travelled.current > SLIP || event.type === 'pointercancel') return;
    const isSecond = timer.current !== undefined;
    clearTimeout(timer.current);
    timer.current = undefined;
    if (isSecond) change(zoom.current.scale > 1 ? 0 : CLOSE_UP, placeOf(event));
    else
      timer.current = setTimeout(() => {
        timer.current = undefined;
        onPress();
      }, DOUBLE_TAP);
  }

  return (
    <button
      ref={frame}
      type="button"
      aria-label={t('ui.alert.close')}
      // A click without a pointer comes from the keyboard.
      onClick={({ detail }) => detail === 0 && onPress()}
      onPointerDown={(event) => {
        if (event.button !== 0) return;
        event.currentTarget.setPointerCapture(event.pointerId);
        if (fingers.size === 0) travelled.current = 0;
        else travelled.current = Number.POSITIVE_INFINITY;
        fingers.set(event.pointerId, placeOf(event));
      }}
      onPointerMove={move}
      onPointerUp={release}
      onPointerCancel={release}
      style={frameStyle}
    >
      <span ref={picture} style={pictureStyle}>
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
const pictureStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  pointerEvents: 'none',
};
