import { pan, whole, type Zoom, zoomAt } from './zoom';

const window = { width: 400, height: 800 };
const middle = { x: 0, y: 0 };
const shown = ({ scale, x, y }: Zoom) => `${scale} at ${x}, ${y}`;

it('zooms around a point and stays within its bounds', () => {
  const point = { x: 100, y: -50 };
  const close = zoomAt(whole, 2, point, window);
  expect(shown(close)).toBe('2 at -100, 50');
  expect(shown(zoomAt(close, 0.5, point, window))).toBe('1 at 0, 0');
  expect(shown(zoomAt(whole, 100, middle, window))).toBe('5 at 0, 0');
  expect(shown(zoomAt(close, 0.1, middle, window))).toBe('1 at 0, 0');
});

it('never leaves an edge of the window free', () => {
  expect(shown(pan(whole, { x: 30, y: -30 }, window))).toBe('1 at 0, 0');
  expect(shown(pan({ scale: 2, x: 0, y: 0 }, { x: 900, y: -900 }, window))).toBe('2 at 200, -400');
});
