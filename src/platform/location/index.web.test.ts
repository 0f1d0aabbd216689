import { locate } from '.';

jest.unmock('.');

type GetPosition = Geolocation['getCurrentPosition'];
const mockGeolocation = (getCurrentPosition?: GetPosition) =>
  Object.defineProperty(navigator, 'geolocation', {
    configurable: true,
    value: getCurrentPosition && { getCurrentPosition },
  });
const failWith =
  (code: number): GetPosition =>
  (_, fail) =>
    fail?.({ code, PERMISSION_DENIED: 1 } as GeolocationPositionError);

it('returns the position, or the reason why there is none', async () => {
  mockGeolocation((succeed) =>
    succeed({ coords: { latitude: 22.28, longitude: 114.15 } } as GeolocationPosition),
  );
  expect(await locate()).toEqual({ latitude: 22.28, longitude: 114.15 });
  mockGeolocation(failWith(1));
  expect(await locate()).toBe('denied');
  mockGeolocation(failWith(2));
  expect(await locate()).toBe('unavailable');
  mockGeolocation(undefined);
  expect(await locate()).toBe('unavailable');
});

it('returns "unavailable" if the customer does not respond to the permission request for ten seconds', async () => {
  jest.useFakeTimers();
  mockGeolocation(() => {});
  const result = locate();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await result).toBe('unavailable');
});
