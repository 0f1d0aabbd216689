import { newRequestScope } from '@/api/scope';
import { LOGIN_AUTH_TOKEN_CHANGED } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { retryMemberRequest } from './retry-member-request';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('doubles the pause after each of five attempts', async () => {
  stateStore.dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken: 'a', userId: 1 });
  const start = Date.now();
  const attemptTimes: number[] = [];
  retryMemberRequest(newRequestScope(), async () => {
    attemptTimes.push((Date.now() - start) / 1000);
    throw new Error('timeout');
  });
  await jest.advanceTimersByTimeAsync(600_000);
  expect(attemptTimes).toEqual([3, 3 + 6, 9 + 12, 21 + 24, 45 + 48]);
});
