import type { Locate, Position } from './types';

export const locationFake = {
  position: 'unavailable' as Position | 'denied' | 'unavailable',
  reset() {
    locationFake.position = 'unavailable';
  },
};

export const locate: Locate = async () => locationFake.position;
