import type { ReactNode, Ref } from 'react';
import type { Position } from '../location/types';

export interface Camera {
  center: Position;
  pitch: number;
  heading: number;
  altitude: number;
  zoom: number;
}

export interface MapHandle {
  getCamera(): Promise<Camera>;
  animateCamera(camera: Partial<Camera>, milliseconds: number): void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  initialCamera: Camera;
  /** The map's name for screen readers. */
  label: string;
  /** The title of the device's own position. */
  positionTitle: string;
  /** The height that is out of sight at the top, and as much again at the bottom. The provider's logo stays clear of it. */
  covered: number;
  /** Comes once, also when the map has no tiles. */
  onReady: () => void;
  onPress: (point: Position) => void;
  onPoiPress: (point: Position) => void;
  /** Comes repeatedly while the customer drags the map. */
  onPan: () => void;
  /** Comes with the centre after every move, also a programmed one. */
  onRest: (center: Position) => void;
  onUserLocation: (point: Position) => void;
}

/** Fills its parent. */
export type MapView = (props: MapViewProps) => ReactNode;
