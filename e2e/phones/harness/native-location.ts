import { Platform } from 'react-native';
import { addNativeListener, emitNativeEvent, getNativeState } from './native-state';

const getPosition = () => ({ coords: getNativeState().position, timestamp: Date.now() });

/**
 * On iOS, a single position request takes ten seconds (`requestLocation`), but watching the position returns
 * the first update in less than one second.
 */
const POSITION_DELAY = Platform.OS === 'ios' ? 10_500 : 50;
const WATCH_DELAY = 500;

/** Replaces the native module of expo-location. */
export const nativeLocationFake = {
  addListener: addNativeListener,
  requestForegroundPermissionsAsync: async () => ({ granted: getNativeState().position !== null }),
  getLastKnownPositionAsync: async () => null,
  getCurrentPositionAsync: () =>
    new Promise((resolve) => setTimeout(() => resolve(getPosition()), POSITION_DELAY)),
  async watchPositionImplAsync(watchId: number) {
    setTimeout(
      () => emitNativeEvent('Expo.locationChanged', { watchId, location: getPosition() }),
      WATCH_DELAY,
    );
  },
  removeWatchAsync: async () => {},
};
