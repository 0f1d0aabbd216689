import { useImperativeHandle } from 'react';
import type { Camera, MapViewProps, MapView as MapViewType } from './types';

export const mapFake = {
  /** The props of the last rendered map. Tests call the handlers to simulate map events. */
  props: null as MapViewProps | null,
  /** The changes that were passed to `animateCamera`. */
  cameraChanges: [] as Partial<Camera>[],
  reset() {
    mapFake.props = null;
    mapFake.cameraChanges = [];
  },
};

export const MapView: MapViewType = (props) => {
  mapFake.props = props;
  useImperativeHandle(props.ref, () => ({
    getCamera: async () => Object.assign({}, props.initialCamera, ...mapFake.cameraChanges),
    animateCamera: (camera) => void mapFake.cameraChanges.push(camera),
  }));
  return null;
};
