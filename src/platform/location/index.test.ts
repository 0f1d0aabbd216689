import { locate } from '.';

jest.unmock('.');
jest.useFakeTimers();

// Mock only the native module, so that the library's own JavaScript runs as on an iPhone.
const mockListeners = new Map<string, (event: object) => void>();
const mockActiveWatches = new Set<number>();
jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  requireNativeModule: () => ({
    addListener(event: string, listener: (event: object) => void) {
      mockListeners.set(event, listener);
      return { remove: () => mockListeners.delete(event) };
    },
    requestForegroundPermissionsAsync: async () => ({ granted: true }),
    getLastKnownPositionAsync: async () => null,
    watchPositionImplAsync: async (watchId: number) => void mockActiveWatches.add(watchId),
    removeWatchAsync: async (watchId: number) => void mockActiveWatches.delete(watchId),
  }),
}));

const MINUTE = 60_000;
const centralPosition = { latitude: 22.28, longitude: 114.15 };
const airportPosition = { latitude: 22.31, longitude: 113.91 };

/**
 * A position from an iPhone, or an error if `coords` is missing. `at` is the time since the request, and
 * `age` is the position's age, both in milliseconds.
 */
type PositionEvent = { at: number; age?: number; coords?: typeof centralPosition };

it.each<[string, PositionEvent[], number, Awaited<ReturnType<typeof locate>>]>([
  [
    'returns the first recent position',
    [
      { at: 100, age: MINUTE, coords: airportPosition },
      { at: 900, coords: centralPosition },
    ],
    900,
    centralPosition,
  ],
  [
    'returns an older position if there is no recent position after two seconds',
    [{ at: 100, age: MINUTE, coords: airportPosition }],
    2000,
    airportPosition,
  ],
  [
    'returns an older position immediately if it arrives after more than two seconds',
    [{ at: 3000, age: MINUTE, coords: airportPosition }],
    3000,
    airportPosition,
  ],
  ['returns "unavailable" after an error', [{ at: 100 }], 100, 'unavailable'],
  ['returns "unavailable" after ten seconds without a position', [], 10_000, 'unavailable'],
])('%s, and stops watching the position', async (_, events, endTime, expected) => {
  const onResult = jest.fn();
  locate().then(onResult);
  await jest.advanceTimersByTimeAsync(0);
  const [watchId] = mockActiveWatches;
  for (const { at, age = 0, coords } of events) {
    setTimeout(() => {
      const location = { coords, timestamp: Date.now() - age };
      if (coords) mockListeners.get('Expo.locationChanged')?.({ watchId, location });
      else mockListeners.get('Expo.locationError')?.({ watchId, reason: 'Denied' });
    }, at);
  }
  await jest.advanceTimersByTimeAsync(endTime - 1);
  expect(onResult).not.toHaveBeenCalled();
  expect(mockActiveWatches.size).toBe(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(onResult).toHaveBeenCalledWith(expected);
  expect(mockActiveWatches.size).toBe(0);
});
