import { inTime, maxAge } from './in-time';
import type { Locate } from './types';

export const locate: Locate = inTime(
  () =>
    new Promise((resolve) =>
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
        ({ code, PERMISSION_DENIED }) => resolve(code === PERMISSION_DENIED ? 'denied' : 'unavailable'),
        { maximumAge: maxAge },
      ),
    ),
);
