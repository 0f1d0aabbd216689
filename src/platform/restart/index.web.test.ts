import { beforeRestart, restart, restartInPlace } from '.';
import { page } from './page.web';

jest.unmock('.');

it('opens the root address once the tasks are done, or after two seconds, but never offline', async () => {
  jest.useFakeTimers();
  const open = jest.spyOn(page, 'open').mockImplementation();
  let finish = () => {};
  const task = new Promise<void>((resolve) => {
    finish = resolve;
  });
  beforeRestart(() => task);
  beforeRestart(() => {
    throw new Error('full');
  });

  const first = restart();
  await jest.advanceTimersByTimeAsync(500);
  expect(open).not.toHaveBeenCalled();
  finish();
  await first;
  expect(open).toHaveBeenCalledWith('/');

  beforeRestart(() => new Promise(() => {}));
  const second = restart();
  await jest.advanceTimersByTimeAsync(2000);
  await second;
  expect(open).toHaveBeenCalledTimes(2);

  const reload = jest.spyOn(page, 'reload').mockImplementation();
  globalThis.fetch = jest.fn().mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const unreachable = restartInPlace();
  await jest.advanceTimersByTimeAsync(2000);
  await unreachable;
  expect(reload).not.toHaveBeenCalled();

  // The host's own error page must not replace the application. After a release its files are gone.
  for (const [status, times] of [
    [403, 0],
    [200, 1],
    [404, 2],
  ] as const) {
    jest.mocked(fetch).mockResolvedValueOnce({ status, ok: status === 200 } as Response);
    const answered = restartInPlace();
    await jest.advanceTimersByTimeAsync(2000);
    await answered;
    expect(reload).toHaveBeenCalledTimes(times);
  }

  // The back button brings back the page that `restart` has left.
  dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  expect(reload.mock.calls.length).toBeGreaterThan(2);

  jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const offline = restart();
  await jest.advanceTimersByTimeAsync(2000);
  await offline;
  expect(open).toHaveBeenCalledTimes(2);
});
