import { useImperativeHandle } from 'react';
import type { Camera, MapViewProps, MapView as MapViewType } from './types';

export const mapFake = {
  /** The properties of the map that was rendered last: a test calls its handlers as the map would. */
  props: null as MapViewProps | null,
  /** The cameras that the map was told to move to. */
  moves: [] as Partial<Camera>[],
  reset() {
    mapFake.props = null;
    mapFake.moves = [];
  },
};

export const MapView: MapViewType = (props) => {
  mapFake.props = props;
  useImperativeHandle(props.ref, () => ({
    getCamera: async () => Object.assign({}, props.initialCamera, ...mapFake.moves),
    animateCamera: (camera) => void mapFake.moves.push(camera),
  }));
  return null;
};
