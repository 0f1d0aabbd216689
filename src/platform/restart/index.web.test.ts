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

  jest.mocked(fetch).mockResolvedValueOnce({ status: 200 } as Response);
  const third = restartInPlace();
  await jest.advanceTimersByTimeAsync(2000);
  await third;
  expect(reload).toHaveBeenCalledTimes(1);

  jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const offline = restart();
  await jest.advanceTimersByTimeAsync(2000);
  await offline;
  expect(open).toHaveBeenCalledTimes(2);
});
