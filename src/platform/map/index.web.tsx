/*
 * Draws a coordinate grid that can be moved and zoomed, and reports gestures through the map's
 * callbacks. Pointer, wheel, keyboard and `animateCamera` input all end in `moveCamera`, which
 * updates `cameraRef` for the handlers and the state for rendering. The helpers at the top convert
 * between points on the screen and degrees, relative to the camera's centre.
 */
import {
  type CSSProperties,
  type KeyboardEvent,
  type PointerEvent,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { useLatest } from '@/platform/use-latest';
import type { Position } from '../location/types';
import type { Camera, MapView as MapViewType } from './types';
import { clampZoom } from './zoom';

/**
 * Distance between grid lines at a whole zoom level, and also the step of an arrow key.
 */
const CELL_SIZE = 64;
/** If a pointer moves less than this many points, it counts as a press. */
const PRESS_SLOP = 4;
const KEY_MOVES: Record<string, [number, number]> = {
  ArrowLeft: [-CELL_SIZE, 0],
  ArrowRight: [CELL_SIZE, 0],
  ArrowUp: [0, -CELL_SIZE],
  ArrowDown: [0, CELL_SIZE],
};
const KEY_ZOOMS: Record<string, number> = { '+': 1, '=': 1, '-': -1 };

/**
 * The 360 degrees span 256 points at zoom 0, and each level doubles that. Zoom 12 gives about 2913
 * points per degree, so an arrow key moves the centre by about 0.022 degrees.
 */
const getPointsPerDegree = ({ zoom }: Camera) => (256 * 2 ** zoom) / 360;

/** Returns the position that is `x` points to the right of the centre and `y` points below it. */
const getPositionAt = (camera: Camera, x: number, y: number): Position => ({
  latitude: Math.min(Math.max(camera.center.latitude - y / getPointsPerDegree(camera), -85), 85),
  longitude: camera.center.longitude + x / getPointsPerDegree(camera),
});

/**
 * Reverses `getPositionAt`, apart from its latitude limit. Latitude grows upwards but y grows
 * downwards, hence the swapped subtraction.
 */
const getOffsetFromCenter = (camera: Camera, { latitude, longitude }: Position) => ({
  x: (longitude - camera.center.longitude) * getPointsPerDegree(camera),
  y: (camera.center.latitude - latitude) * getPointsPerDegree(camera),
});

/**
 * Shows a grid with coordinates instead of map tiles, so it needs neither an API key nor a network
 * connection.
 */
export const MapView: MapViewType = (props) => {
  const { ref, initialCamera, label, positionTitle } = props;
  const propsRef = useLatest(props);
  const [camera, setCamera] = useState({ ...initialCamera, zoom: clampZoom(initialCamera.zoom) });
  // Handlers use this ref because several events can arrive before the next render, when the
  // `camera` in their closure would be out of date.
  const cameraRef = useRef(camera);
  const [position, setPosition] = useState<Position>();
  // The last recorded point of each pressed pointer, by pointer ID.
  const pointers = useRef(new Map<number, { x: number; y: number }>()).current;
  // Stays true until the last pointer lifts, so a drag that returns to its start does not count as
  // a press.
  const isDraggingRef = useRef(false);

  function moveCamera(change: Partial<Camera>) {
    const nextCamera = { ...cameraRef.current, ...change };
    cameraRef.current = { ...nextCamera, zoom: clampZoom(nextCamera.zoom) };
    setCamera(cameraRef.current);
  }
  // Takes the offset of the new centre, which is opposite to the pointer's movement: dragging 10
  // points to the right calls `pan(-10, 0)`.
  function pan(x: number, y: number) {
    propsRef.current.onPan();
    moveCamera({ center: getPositionAt(cameraRef.current, x, y) });
  }
  const reportCenter = () => propsRef.current.onRest(cameraRef.current.center);

  useImperativeHandle(ref, () => ({
    getCamera: async () => cameraRef.current,
    // Move without an animation, which would not improve a plain grid.
    animateCamera(target) {
      moveCamera(target);
      // The ref already holds the new centre, so there is no need to wait for a render.
      reportCenter();
    },
  }));

  useEffect(() => {
    propsRef.current.onReady();
    const watchId = navigator.geolocation?.watchPosition(({ coords: { latitude, longitude } }) => {
      setPosition({ latitude, longitude });
      propsRef.current.onUserLocation({ latitude, longitude });
    });
    return () => navigator.geolocation?.clearWatch(watchId);
  }, []);

  function onPointerMove({ pointerId, clientX: x, clientY: y }: PointerEvent) {
    const previousPoint = pointers.get(pointerId);
    // A mouse also sends moves while no button is pressed, and those have no recorded point. Below
    // the slop, the recorded point stays where the press began, so small moves add up: 2 points
    // and then 3 more in the same direction start a drag.
    if (
      !previousPoint ||
      (!isDraggingRef.current && Math.hypot(x - previousPoint.x, y - previousPoint.y) < PRESS_SLOP)
    )
      return;
    isDraggingRef.current = true;
    // Search before `set` replaces this pointer's object. Afterwards, the comparison would match
    // the pointer itself, and a drag with one finger would be treated as a pinch.
    const otherPoint = [...pointers.values()].find((pointer) => pointer !== previousPoint);
    pointers.set(pointerId, { x, y });
    if (!otherPoint) return pan(previousPoint.x - x, previousPoint.y - y);
    // If the distance between two fingers grows from 100 to 200 points, the scale is 2, which adds
    // one zoom level.
    const scale =
      Math.hypot(x - otherPoint.x, y - otherPoint.y) /
      Math.hypot(previousPoint.x - otherPoint.x, previousPoint.y - otherPoint.y);
    // Skip 0, whose logarithm is -Infinity, and NaN, which results from 0 / 0.
    if (scale > 0) moveCamera({ zoom: cameraRef.current.zoom + Math.log2(scale) });
  }

  function onPointerEnd({ type, pointerId, clientX, clientY, currentTarget }: PointerEvent) {
    // Wait for the last finger, so lifting one finger of a pinch neither reports the centre nor
    // counts as a press.
    if (!pointers.delete(pointerId) || pointers.size) return;
    const { left, top, width, height } = currentTarget.getBoundingClientRect();
    if (isDraggingRef.current) reportCenter();
    else if (type === 'pointerup') {
      // Convert to an offset from the map's centre. If the map is 300 points wide and starts at
      // 20, a press at 200 is 30 points to the right.
      propsRef.current.onPress(
        getPositionAt(cameraRef.current, clientX - left - width / 2, clientY - top - height / 2),
      );
    }
    isDraggingRef.current = false;
  }

  function onKeyDown(event: KeyboardEvent) {
    const [step, zoom] = [KEY_MOVES[event.key], KEY_ZOOMS[event.key]];
    // Leave browser shortcuts alone, such as Ctrl and + for page zoom.
    if ((!step && !zoom) || event.ctrlKey || event.metaKey || event.altKey) return;
    event.preventDefault();
    if (step) pan(...step);
    if (zoom) moveCamera({ zoom: cameraRef.current.zoom + zoom });
    reportCenter();
  }

  const originOffset = getOffsetFromCenter(camera, { latitude: 0, longitude: 0 });
  const positionOffset = position && getOffsetFromCenter(camera, position);
  const coordinates = `${camera.center.latitude.toFixed(5)}, ${camera.center.longitude.toFixed(5)}`;
  // Grows from 64 towards 128 points between two whole zoom levels, then starts at 64 again. At
  // zoom 14.5, a cell is about 90.5 points wide.
  const cellSize = CELL_SIZE * 2 ** (camera.zoom % 1);
  return (
    <div
      role="application"
      aria-label={label}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys move the map
      tabIndex={0}
      onPointerDown={({ pointerId, clientX, clientY, currentTarget }) => {
        // Without the capture, a pointer released outside the map might send no `pointerup` here,
        // and its entry would remain in `pointers`.
        currentTarget.setPointerCapture(pointerId);
        pointers.set(pointerId, { x: clientX, y: clientY });
      }}
      onPointerMove={onPointerMove}
      onPointerUp={onPointerEnd}
      onPointerCancel={onPointerEnd}
      onWheel={({ deltaY }) => moveCamera({ zoom: cameraRef.current.zoom - deltaY / 200 })}
      onKeyDown={onKeyDown}
      style={{
        ...gridStyle,
        backgroundSize: `${cellSize}px ${cellSize}px`,
        backgroundPosition: `calc(50% + ${originOffset.x % cellSize}px) calc(50% + ${originOffset.y % cellSize}px)`,
      }}
    >
      {positionOffset && (
        <div
          role="img"
          aria-label={positionTitle}
          title={positionTitle}
          style={{
            ...positionMarkerStyle,
            transform: `translate(${positionOffset.x - 9}px, ${positionOffset.y - 9}px)`,
          }}
        />
      )}
      <div style={coordinatesStyle}>{coordinates}</div>
    </div>
  );
};

/**
 * `touchAction` stops the browser from scrolling or zooming the page on touch, which would cancel
 * the pointer events of a drag.
 */
const gridStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  overflow: 'hidden',
  backgroundColor: '#eef1ea',
  backgroundImage:
    'linear-gradient(#d3d9cc 1px, transparent 1px), linear-gradient(90deg, #d3d9cc 1px, transparent 1px)',
  cursor: 'grab',
  outlineOffset: -2,
  touchAction: 'none',
  userSelect: 'none',
  WebkitUserSelect: 'none',
};

const centeredStyle: CSSProperties = { position: 'absolute', top: '50%', left: '50%' };

/**
 * With content-box sizing, the border makes the dot 18 points wide, so the 9 points subtracted in
 * its transform centre it on the position.
 */
const positionMarkerStyle: CSSProperties = {
  ...centeredStyle,
  width: 12,
  height: 12,
  border: '3px solid #fff',
  borderRadius: '50%',
  backgroundColor: '#1a66d9',
};

const coordinatesStyle: CSSProperties = {
  ...centeredStyle,
  transform: 'translate(-50%, 16px)',
  padding: '3px 8px',
  borderRadius: 10,
  font: '12px sans-serif',
  whiteSpace: 'nowrap',
  color: '#333',
  backgroundColor: '#fff',
};
