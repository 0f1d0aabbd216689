import { appStateFake } from '@/platform/app-state/fake';
import { type PollOptions, startPoll } from './poll';
import { newRequestScope } from './scope';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const advanceSeconds = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

function startTestPoll(options: Partial<PollOptions<string>> = {}) {
  const mocks = {
    ownerScope: newRequestScope(),
    check: jest.fn<Promise<string | undefined>, []>(async () => undefined),
    onResult: jest.fn(),
    onFailure: jest.fn(),
    onGiveUp: jest.fn(),
  };
  return { ...mocks, stop: startPoll({ ...mocks, interval: 1000, ...options }) };
}

it('retries after a failure and stops after the first result', async () => {
  const { check, onResult } = startTestPoll();
  check.mockRejectedValueOnce({}).mockResolvedValueOnce(undefined).mockResolvedValue('paid');
  expect(check).not.toHaveBeenCalled();
  await advanceSeconds(10);
  expect(check).toHaveBeenCalledTimes(3);
  expect(onResult.mock.calls).toEqual([['paid']]);
});

it.each([
  ['ignores a response that arrives after the poll was stopped', 'stop'],
  ["ignores a response that arrives after the screen's request scope has closed", 'owner'],
])('%s', async (_title, stoppedBy) => {
  const { check, onResult, ownerScope, stop } = startTestPoll();
  let resolveCheck = (_: string) => {};
  check.mockReturnValue(new Promise((resolve) => (resolveCheck = resolve)));
  await advanceSeconds(5);
  (stoppedBy === 'stop' ? stop : ownerScope.close)();
  resolveCheck('paid');
  await advanceSeconds(5);
  expect(check).toHaveBeenCalledTimes(1);
  expect(onResult).not.toHaveBeenCalled();
  expect(jest.getTimerCount()).toBe(0);
});

it('does not stop other polls of the same screen', async () => {
  const firstPoll = startTestPoll();
  const secondPoll = startTestPoll({ ownerScope: firstPoll.ownerScope });
  firstPoll.stop();
  await advanceSeconds(2);
  expect(secondPoll.check).toHaveBeenCalledTimes(2);
});

it('stops after a fatal failure and reports it', async () => {
  const { check, onFailure } = startTestPoll({ isFatal: (failure) => failure !== 401 });
  check.mockRejectedValueOnce(401).mockRejectedValue(500);
  await advanceSeconds(5);
  expect(check).toHaveBeenCalledTimes(2);
  expect(onFailure.mock.calls).toEqual([[500]]);
});

it('doubles the interval after each attempt, and starts over when the app returns to the foreground', async () => {
  const { check } = startTestPoll({ doublesInterval: true });
  // The second request takes two seconds, which must not shorten the pause after it.
  check
    .mockResolvedValueOnce(undefined)
    .mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  const requestCounts: number[] = [];
  for (const seconds of [1, 2, 5, 1, 7, 1]) {
    await advanceSeconds(seconds);
    requestCounts.push(check.mock.calls.length);
  }
  expect(requestCounts).toEqual([1, 2, 2, 3, 3, 4]);
  appStateFake.set('background');
  appStateFake.set('active');
  await advanceSeconds(3);
  expect(check).toHaveBeenCalledTimes(6);
});

it('pauses while the app is in the background, and polls immediately on return', async () => {
  const { check } = startTestPoll();
  appStateFake.set('inactive');
  await advanceSeconds(2);
  appStateFake.set('background');
  await advanceSeconds(10);
  expect(check).toHaveBeenCalledTimes(2);
  appStateFake.set('active');
  expect(check).toHaveBeenCalledTimes(3);
});

it.each(['inactive', 'background'] as const)(
  'restarts the attempt count when the app returns from the %s state',
  async (state) => {
    const { onGiveUp } = startTestPoll({ maxAttempts: 3 });
    await advanceSeconds(2);
    appStateFake.set(state);
    await advanceSeconds(10);
    appStateFake.set('active');
    await advanceSeconds(1);
    expect(onGiveUp).not.toHaveBeenCalled();
    await advanceSeconds(5);
    expect(onGiveUp).toHaveBeenCalledTimes(1);
  },
);

it('resumes after a return to the foreground even if the previous request is still pending', async () => {
  const { check, onResult } = startTestPoll();
  check.mockReturnValueOnce(new Promise(() => {})).mockResolvedValue('paid');
  await advanceSeconds(1);
  appStateFake.set('background');
  await advanceSeconds(5);
  expect(check).toHaveBeenCalledTimes(1);
  appStateFake.set('active');
  await advanceSeconds(1);
  expect(onResult.mock.calls).toEqual([['paid']]);
});
