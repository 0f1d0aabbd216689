import * as Location from 'expo-location';
import { inTime, maxAge } from './in-time';
import type { Locate } from './types';

export const locate: Locate = inTime(async () => {
  const { granted } = await Location.requestForegroundPermissionsAsync();
  if (!granted) return 'denied';
  const { coords } =
    // A recent enough position is rare, so fall back to a new reading.
    (await Location.getLastKnownPositionAsync({ maxAge })) ??
    (await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.Balanced }));
  return { latitude: coords.latitude, longitude: coords.longitude };
});
