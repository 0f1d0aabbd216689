import { locate } from '.';

jest.unmock('.');

type Ask = Geolocation['getCurrentPosition'];
const browser = (getCurrentPosition?: Ask) =>
  Object.defineProperty(navigator, 'geolocation', {
    configurable: true,
    value: getCurrentPosition && { getCurrentPosition },
  });
const refuse =
  (code: number): Ask =>
  (_, fail) =>
    fail?.({ code, PERMISSION_DENIED: 1 } as GeolocationPositionError);

it('gives the position, or says why there is none', async () => {
  browser((succeed) => succeed({ coords: { latitude: 22.28, longitude: 114.15 } } as GeolocationPosition));
  expect(await locate()).toEqual({ latitude: 22.28, longitude: 114.15 });
  browser(refuse(1));
  expect(await locate()).toBe('denied');
  browser(refuse(2));
  expect(await locate()).toBe('unavailable');
  browser(undefined);
  expect(await locate()).toBe('unavailable');
});

it('does not wait for the permission question longer than ten seconds', async () => {
  jest.useFakeTimers();
  browser(() => {});
  const answer = locate();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await answer).toBe('unavailable');
});
