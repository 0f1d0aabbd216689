import { beforeRestart, restart, restartInPlace } from '.';
import { page } from './page.web';

jest.unmock('.');

it('restarts once all restart tasks have finished or timed out, unless the browser is offline', async () => {
  jest.useFakeTimers();
  const openPage = jest.spyOn(page, 'open').mockImplementation();
  let finishTask = () => {};
  const task = new Promise<void>((resolve) => {
    finishTask = resolve;
  });
  beforeRestart(() => task);
  beforeRestart(() => {
    throw new Error('full');
  });

  const firstRestart = restart();
  await jest.advanceTimersByTimeAsync(500);
  expect(openPage).not.toHaveBeenCalled();
  finishTask();
  await firstRestart;
  expect(openPage).toHaveBeenCalledWith('/');

  beforeRestart(() => new Promise(() => {}));
  const secondRestart = restart();
  await jest.advanceTimersByTimeAsync(2000);
  await secondRestart;
  expect(openPage).toHaveBeenCalledTimes(2);

  const reload = jest.spyOn(page, 'reload').mockImplementation();
  globalThis.fetch = jest.fn().mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const offlineRestart = restartInPlace();
  await jest.advanceTimersByTimeAsync(2000);
  await offlineRestart;
  expect(reload).not.toHaveBeenCalled();

  // Don't reload if the server returns an error, because the host's error page would replace the app. Status
  // 404 is an exception: some static hosts use it when they serve the app itself.
  for (const [status, times] of [
    [403, 0],
    [200, 1],
    [404, 2],
  ] as const) {
    jest.mocked(fetch).mockResolvedValueOnce({ status, ok: status === 200 } as Response);
    const onlineRestart = restartInPlace();
    await jest.advanceTimersByTimeAsync(2000);
    await onlineRestart;
    expect(reload).toHaveBeenCalledTimes(times);
  }

  // If the back button restores the old page from the browser's cache, the restored page must reload.
  dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  expect(reload.mock.calls.length).toBeGreaterThan(2);

  jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const disconnectedRestart = restart();
  await jest.advanceTimersByTimeAsync(2000);
  await disconnectedRestart;
  expect(openPage).toHaveBeenCalledTimes(2);
});
