import {
  type CSSProperties,
  type KeyboardEvent,
  type PointerEvent,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { Position } from '../location/types';
import type { Camera, MapView as MapViewType } from './types';
import { limitedZoom } from './zoom';

const CELL = 64;
/** A pointer that moves less than this many points presses the map. */
const PRESS_SLOP = 4;
const KEY_MOVES: Record<string, [number, number]> = {
  ArrowLeft: [-CELL, 0],
  ArrowRight: [CELL, 0],
  ArrowUp: [0, -CELL],
  ArrowDown: [0, CELL],
};
const KEY_ZOOMS: Record<string, number> = { '+': 1, '=': 1, '-': -1 };

const pointsPerDegree = ({ zoom }: Camera) => (256 * 2 ** zoom) / 360;

/** The place that lies so many points to the right of the centre and below it. */
const placeAt = (camera: Camera, x: number, y: number): Position => ({
  latitude: Math.min(Math.max(camera.center.latitude - y / pointsPerDegree(camera), -85), 85),
  longitude: camera.center.longitude + x / pointsPerDegree(camera),
});

const offsetOf = (camera: Camera, { latitude, longitude }: Position) => ({
  x: (longitude - camera.center.longitude) * pointsPerDegree(camera),
  y: (camera.center.latitude - latitude) * pointsPerDegree(camera),
});

/** A grid with coordinates in place of tiles, so that it needs neither a key nor a connection. */
export const MapView: MapViewType = (props) => {
  const { ref, initialCamera, label, positionTitle } = props;
  const on = useRef(props);
  on.current = props;
  const [camera, setCamera] = useState({ ...initialCamera, zoom: limitedZoom(initialCamera.zoom) });
  const latest = useRef(camera);
  const [position, setPosition] = useState<Position>();
  const pointers = useRef(new Map<number, { x: number; y: number }>()).current;
  const isDragging = useRef(false);

  function move(change: Partial<Camera>) {
    const next = { ...latest.current, ...change };
    latest.current = { ...next, zoom: limitedZoom(next.zoom) };
    setCamera(latest.current);
  }
  function pan(x: number, y: number) {
    on.current.onPan();
    move({ center: placeAt(latest.current, x, y) });
  }
  const rest = () => on.current.onRest(latest.current.center);

  useImperativeHandle(ref, () => ({
    getCamera: async () => latest.current,
    // A plain grid gains nothing from an animation.
    animateCamera(target) {
      move(target);
      rest();
    },
  }));

  useEffect(() => {
    on.current.onReady();
    const watch = navigator.geolocation?.watchPosition(({ coords: { latitude, longitude } }) => {
      setPosition({ latitude, longitude });
      on.current.onUserLocation({ latitude, longitude });
    });
    return () => navigator.geolocation?.clearWatch(watch);
  }, []);

  function onPointerMove({ pointerId, clientX: x, clientY: y }: PointerEvent) {
    const last = pointers.get(pointerId);
    if (!last || (!isDragging.current && Math.hypot(x - last.x, y - last.y) < PRESS_SLOP)) return;
    isDragging.current = true;
    const other = [...pointers.values()].find((pointer) => pointer !== last);
    pointers.set(pointerId, { x, y });
    if (!other) return pan(last.x - x, last.y - y);
    const spread = Math.hypot(x - other.x, y - other.y) / Math.hypot(last.x - other.x, last.y - other.y);
    if (spread > 0) move({ zoom: latest.current.zoom + Math.log2(spread) });
  }

  function onPointerEnd({ type, pointerId, clientX, clientY, currentTarget }: PointerEvent) {
    if (!pointers.delete(pointerId) || pointers.size) return;
    const { left, top, width, height } = currentTarget.getBoundingClientRect();
    if (isDragging.current) rest();
    else if (type === 'pointerup') {
      on.current.onPress(placeAt(latest.current, clientX - left - width / 2, clientY - top - height / 2));
    }
    isDragging.current = false;
  }

  function onKeyDown(event: KeyboardEvent) {
    const [step, zoom] = [KEY_MOVES[event.key], KEY_ZOOMS[event.key]];
    if ((!step && !zoom) || event.ctrlKey || event.metaKey || event.altKey) return;
    event.preventDefault();
    if (step) pan(...step);
    if (zoom) move({ zoom: latest.current.zoom + zoom });
    rest();
  }

  const origin = offsetOf(camera, { latitude: 0, longitude: 0 });
  const own = position && offsetOf(camera, position);
  const coordinates = `${camera.center.latitude.toFixed(5)}, ${camera.center.longitude.toFixed(5)}`;
  const cell = CELL * 2 ** (camera.zoom % 1);
  return (
    <div
      role="application"
      aria-label={label}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys move the map
      tabIndex={0}
      onPointerDown={({ pointerId, clientX, clientY, currentTarget }) => {
        currentTarget.setPointerCapture(pointerId);
        pointers.set(pointerId, { x: clientX, y: clientY });
      }}
      onPointerMove={onPointerMove}
      onPointerUp={onPointerEnd}
      onPointerCancel={onPointerEnd}
      onWheel={({ deltaY }) => move({ zoom: latest.current.zoom - deltaY / 200 })}
      onKeyDown={onKeyDown}
      style={{
        ...GRID,
        backgroundSize: `${cell}px ${cell}px`,
        backgroundPosition: `calc(50% + ${origin.x % cell}px) calc(50% + ${origin.y % cell}px)`,
      }}
    >
      {own && (
        <div
          role="img"
          aria-label={positionTitle}
          title={positionTitle}
          style={{ ...OWN_POSITION, transform: `translate(${own.x - 9}px, ${own.y - 9}px)` }}
        />
      )}
      <div style={COORDINATES}>{coordinates}</div>
    </div>
  );
};

const GRID: CSSProperties = {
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

const CENTRED: CSSProperties = { position: 'absolute', top: '50%', left: '50%' };

const OWN_POSITION: CSSProperties = {
  ...CENTRED,
  width: 12,
  height: 12,
  border: '3px solid #fff',
  borderRadius: '50%',
  backgroundColor: '#1a66d9',
};

const COORDINATES: CSSProperties = {
  ...CENTRED,
  transform: 'translate(-50%, 16px)',
  padding: '3px 8px',
  borderRadius: 10,
  font: '12px sans-serif',
  whiteSpace: 'nowrap',
  color: '#333',
  backgroundColor: '#fff',
};
