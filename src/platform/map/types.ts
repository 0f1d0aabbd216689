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
  /** The title of the marker at the customer's position. */
  positionTitle: string;
  /**
   * The height that other elements cover at both the top and the bottom of the map. The map provider's logo
   * stays visible between them.
   */
  coveredHeight: number;
  /** Called once when the map is ready, even if it has no tiles. */
  onReady: () => void;
  onPress: (point: Position) => void;
  onPoiPress: (point: Position) => void;
  /** Called repeatedly while the customer drags the map. */
  onPan: () => void;
  /** Called with the centre after every move, including those by `animateCamera`. */
  onRest: (center: Position) => void;
  onUserLocation: (point: Position) => void;
}

/** A map that fills its parent. */
export type MapView = (props: MapViewProps) => ReactNode;
