import { Platform } from 'react-native';
import { addNativeListener, emitNativeEvent, getNativeState } from './native-state';

const readPosition = () => ({ coords: getNativeState().position, timestamp: Date.now() });

/** An iPhone takes ten seconds for a single reading (`requestLocation`), and less than one to begin a series. */
const READING = Platform.OS === 'ios' ? 10_500 : 50;
const START = 500;

/** What the JavaScript of expo-location calls. */
export const nativeLocation = {
  addListener: addNativeListener,
  requestForegroundPermissionsAsync: async () => ({ granted: getNativeState().position !== null }),
  getLastKnownPositionAsync: async () => null,
  getCurrentPositionAsync: () => new Promise((resolve) => setTimeout(() => resolve(readPosition()), READING)),
  async watchPositionImplAsync(watchId: number) {
    setTimeout(() => emitNativeEvent('Expo.locationChanged', { watchId, location: readPosition() }), START);
  },
  removeWatchAsync: async () => {},
};
