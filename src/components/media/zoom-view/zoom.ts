import type { Size } from '@/platform/window/types';

/** The scale of a picture and the offset of its centre from that of the window. */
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

/** Moves the picture, but never so far that an edge of the window is uncovered. */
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

/** Zooms around a point, given relative to the centre of the window. */
export function zoomAt(zoom: Zoom, factor: number, at: Point, window: Size): Zoom {
  'worklet';
  const scale = Math.min(Math.max(zoom.scale * factor, 1), MOST);
  const growth = 1 - scale / zoom.scale;
  return pan({ ...zoom, scale }, { x: (at.x - zoom.x) * growth, y: (at.y - zoom.y) * growth }, window);
}
