import { appStateFake } from '@/platform/app-state/fake';
import { type PollOptions, startPoll } from './poll';
import { newRequestScope } from './scope';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ticks: number) => jest.advanceTimersByTimeAsync(ticks * 1000);

function start(options: Partial<PollOptions<string>> = {}) {
  const run = {
    ownerScope: newRequestScope(),
    check: jest.fn<Promise<string | undefined>, []>(async () => undefined),
    onResult: jest.fn(),
    onFailure: jest.fn(),
    onGiveUp: jest.fn(),
  };
  return { ...run, stop: startPoll({ ...run, interval: 1000, ...options }) };
}

it('goes on after a failure, answers once and then sends nothing more', async () => {
  const { check, onResult } = start();
  check.mockRejectedValueOnce({}).mockResolvedValueOnce(undefined).mockResolvedValue('paid');
  expect(check).not.toHaveBeenCalled();
  await pass(10);
  expect(check).toHaveBeenCalledTimes(3);
  expect(onResult.mock.calls).toEqual([['paid']]);
});

it.each(['stop', 'owner'])('sends one request at a time and drops a reply after the end (%s)', async (by) => {
  const { check, onResult, ownerScope, stop } = start();
  let reply = (_: string) => {};
  check.mockReturnValue(new Promise((resolve) => (reply = resolve)));
  await pass(5);
  (by === 'stop' ? stop : ownerScope.close)();
  reply('paid');
  await pass(5);
  expect(check).toHaveBeenCalledTimes(1);
  expect(onResult).not.toHaveBeenCalled();
  expect(jest.getTimerCount()).toBe(0);
});

it('leaves the other runs of its owner alone', async () => {
  const first = start();
  const second = start({ ownerScope: first.ownerScope });
  first.stop();
  await pass(2);
  expect(second.check).toHaveBeenCalledTimes(2);
});

it('ends at a fatal failure', async () => {
  const { check, onFailure } = start({ isFatal: (failure) => failure !== 401 });
  check.mockRejectedValueOnce(401).mockRejectedValue(500);
  await pass(5);
  expect(check).toHaveBeenCalledTimes(2);
  expect(onFailure.mock.calls).toEqual([[500]]);
});

it('pauses in the background but not beneath a system sheet, and asks at once on return', async () => {
  const { check } = start();
  appStateFake.set('inactive');
  await pass(2);
  appStateFake.set('background');
  await pass(10);
  expect(check).toHaveBeenCalledTimes(2);
  appStateFake.set('active');
  expect(check).toHaveBeenCalledTimes(3);
});

it.each(['inactive', 'background'] as const)('counts its tries anew after being %s', async (state) => {
  const { onGiveUp } = start({ maxAttempts: 3 });
  await pass(2);
  appStateFake.set(state);
  await pass(10);
  appStateFake.set('active');
  await pass(1);
  expect(onGiveUp).not.toHaveBeenCalled();
  await pass(5);
  expect(onGiveUp).toHaveBeenCalledTimes(1);
});

it('does not wait on its return for a request whose connection was cut in the background', async () => {
  const { check, onResult } = start();
  check.mockReturnValueOnce(new Promise(() => {})).mockResolvedValue('paid');
  await pass(1);
  appStateFake.set('background');
  await pass(5);
  expect(check).toHaveBeenCalledTimes(1);
  appStateFake.set('active');
  await pass(1);
  expect(onResult.mock.calls).toEqual([['paid']]);
});
