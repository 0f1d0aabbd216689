import type { Size } from '@/platform/window/types';

/** How much larger a picture is rendered, and how far its middle lies from that of its window. */
export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

interface Point {
  x: number;
  y: number;
}

export const MOST = 5;
export const whole: Zoom = { scale: 1, x: 0, y: 0 };

/** A picture that is larger than its window never leaves an edge of it free. */
export function pan({ scale, x, y }: Zoom, by: Point, { width, height }: Size): Zoom {
  'worklet';
  const reachX = (width * (scale - 1)) / 2;
  const reachY = (height * (scale - 1)) / 2;
  return {
    scale,
    x: Math.min(Math.max(x + by.x, -reachX), reachX),
    y: Math.min(Math.max(y + by.y, -reachY), reachY),
  };
}

/** Zooms around a point, counted from the middle of the window, which stays where it is. */
export function zoomAt(zoom: Zoom, factor: number, at: Point, window: Size): Zoom {
  'worklet';
  const scale = Math.min(Math.max(zoom.scale * factor, 1), MOST);
  const growth = 1 - scale / zoom.scale;
  return pan({ ...zoom, scale }, { x: (at.x - zoom.x) * growth, y: (at.y - zoom.y) * growth }, window);
}
