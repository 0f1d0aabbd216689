import { DEFAULT_ZOOM, pan, type Zoom, zoomAt } from './zoom';

const windowSize = { width: 400, height: 800 };
const centre = { x: 0, y: 0 };
const formatZoom = ({ scale, x, y }: Zoom) => `${scale} at ${x}, ${y}`;

it('zooms around a point and limits the scale', () => {
  const point = { x: 100, y: -50 };
  const zoomedIn = zoomAt(DEFAULT_ZOOM, 2, point, windowSize);
  expect(formatZoom(zoomedIn)).toBe('2 at -100, 50');
  expect(formatZoom(zoomAt(zoomedIn, 0.5, point, windowSize))).toBe('1 at 0, 0');
  expect(formatZoom(zoomAt(DEFAULT_ZOOM, 100, centre, windowSize))).toBe('5 at 0, 0');
  expect(formatZoom(zoomAt(zoomedIn, 0.1, centre, windowSize))).toBe('1 at 0, 0');
});

it('keeps the window covered by the content while panning', () => {
  expect(formatZoom(pan(DEFAULT_ZOOM, { x: 30, y: -30 }, windowSize))).toBe('1 at 0, 0');
  expect(formatZoom(pan({ scale: 2, x: 0, y: 0 }, { x: 900, y: -900 }, windowSize))).toBe('2 at 200, -400');
});
