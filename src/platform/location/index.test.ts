import { locate } from '.';

jest.unmock('.');
jest.useFakeTimers();

// The library's own JavaScript runs above this stand-in for an iPhone.
const mockHearers = new Map<string, (event: object) => void>();
const mockRunning = new Set<number>();
jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  requireNativeModule: () => ({
    addListener(event: string, hear: (event: object) => void) {
      mockHearers.set(event, hear);
      return { remove: () => mockHearers.delete(event) };
    },
    requestForegroundPermissionsAsync: async () => ({ granted: true }),
    getLastKnownPositionAsync: async () => null,
    watchPositionImplAsync: async (watchId: number) => void mockRunning.add(watchId),
    removeWatchAsync: async (watchId: number) => void mockRunning.delete(watchId),
  }),
}));

const MINUTE = 60_000;
const central = { latitude: 22.28, longitude: 114.15 };
const airport = { latitude: 22.31, longitude: 113.91 };

/** What the series of an iPhone sends, each so many milliseconds after the start. */
type Sent = { at: number; age?: number; coords?: typeof central };

it.each<[string, Sent[], number, Awaited<ReturnType<typeof locate>>]>([
  [
    'the first recent position',
    [
      { at: 100, age: MINUTE, coords: airport },
      { at: 900, coords: central },
    ],
    900,
    central,
  ],
  ['an older one after two seconds', [{ at: 100, age: MINUTE, coords: airport }], 2000, airport],
  ['an older one that comes later', [{ at: 3000, age: MINUTE, coords: airport }], 3000, airport],
  ['none after a refusal', [{ at: 100 }], 100, 'unavailable'],
  ['none after ten seconds', [], 10_000, 'unavailable'],
])('takes %s from an iPhone, and ends the series', async (_, sent, end, expected) => {
  const answer = jest.fn();
  locate().then(answer);
  await jest.advanceTimersByTimeAsync(0);
  const [watchId] = mockRunning;
  for (const { at, age = 0, coords } of sent) {
    setTimeout(() => {
      const location = { coords, timestamp: Date.now() - age };
      if (coords) mockHearers.get('Expo.locationChanged')?.({ watchId, location });
      else mockHearers.get('Expo.locationError')?.({ watchId, reason: 'Denied' });
    }, at);
  }
  await jest.advanceTimersByTimeAsync(end - 1);
  expect(answer).not.toHaveBeenCalled();
  expect(mockRunning.size).toBe(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(answer).toHaveBeenCalledWith(expected);
  expect(mockRunning.size).toBe(0);
});
