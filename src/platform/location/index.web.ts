import type { Locate } from './types';
import { MAX_POSITION_AGE, withTimeout } from './with-timeout';

export const locate: Locate = withTimeout(
  () =>
    new Promise((resolve) =>
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
        ({ code, PERMISSION_DENIED }) => resolve(code === PERMISSION_DENIED ? 'denied' : 'unavailable'),
        { maximumAge: MAX_POSITION_AGE },
      ),
    ),
);
