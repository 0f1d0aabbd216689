import type { Size } from '@/platform/window/types';

/** The scale of the content, and the offset of its centre from the centre of the window. */
export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

interface Point {
  x: number;
  y: number;
}

export const MAX_SCALE = 5;
export const DEFAULT_ZOOM: Zoom = { scale: 1, x: 0, y: 0 };

/** Moves the content, but only as far as it still covers the whole window. */
export function pan({ scale, x, y }: Zoom, offset: Point, { width, height }: Size): Zoom {
  'worklet';
  const maxX = (width * (scale - 1)) / 2;
  const maxY = (height * (scale - 1)) / 2;
  return {
    scale,
    x: Math.min(Math.max(x + offset.x, -maxX), maxX),
    y: Math.min(Math.max(y + offset.y, -maxY), maxY),
  };
}

/** Zooms around a point, whose position is relative to the centre of the window. */
export function zoomAt(zoom: Zoom, factor: number, point: Point, windowSize: Size): Zoom {
  'worklet';
  const scale = Math.min(Math.max(zoom.scale * factor, 1), MAX_SCALE);
  const offsetFactor = 1 - scale / zoom.scale;
  return pan(
    { ...zoom, scale },
    { x: (point.x - zoom.x) * offsetFactor, y: (point.y - zoom.y) * offsetFactor },
    windowSize,
  );
}
