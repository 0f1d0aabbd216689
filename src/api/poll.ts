import { onForeground } from '@/helpers/foreground';
import { appState } from '@/platform/app-state';
import { newRequestScope, type RequestScope } from './scope';

export interface PollOptions<Result> {
  /** Closing this scope stops the poll. Screens pass `useRequestScope()`. */
  ownerScope: RequestScope;
  /** Milliseconds between requests. The first request is sent after one interval. */
  interval: number;
  /**
   * Whether to double the interval after each attempt. When the app returns to the foreground, the interval is
   * reset and doubles again.
   */
  doublesInterval?: boolean;
  /** Sends the request within the given scope. Resolves to `undefined` while there is no result yet. */
  check: (scope: RequestScope) => Promise<Result | undefined>;
  onResult: (result: Result) => void;
  /** Returns whether a failure stops the poll. After other failures, the poll continues. */
  isFatal?: (failure: unknown) => boolean;
  onFailure?: (failure: unknown) => void;
  /** Maximum number of attempts. The count restarts when the app returns to the foreground. */
  maxAttempts?: number;
  onGiveUp?: () => void;
}

/**
 * Repeats a request until it returns a result. Sends one request at a time, and pauses while the app is in
 * the background. At the end, calls either `onResult`, `onFailure` or `onGiveUp`. Returns a function that
 * stops the poll without calling any of them.
 */
export function startPoll<Result>(options: PollOptions<Result>): () => void {
  const {
    ownerScope,
    interval,
    doublesInterval,
    check,
    onResult,
    isFatal,
    onFailure,
    maxAttempts,
    onGiveUp,
  } = options;
  if (ownerScope.isClosed()) return () => {};

  // Give each poll its own scope, so that polls of the same endpoint don't cancel each other.
  const scope = newRequestScope();
  let requestCount = 0;
  /** The number of the request that is still pending, or 0 if there is none. */
  let pendingRequestNumber = 0;
  let attemptCount = 0;
  /** Whether a request was skipped because the app was in the background. */
  let isOverdue = false;

  let currentInterval = interval;
  let timer = setInterval(tick, interval);
  const unsubscribeFunctions = [
    ownerScope.onClose(stop),
    onForeground(() => {
      attemptCount = 0;
      // Stop waiting for the pending request, because phones often silently drop background connections.
      pendingRequestNumber = 0;
      if (doublesInterval) restartTimer(interval);
      if (isOverdue) void tick();
    }),
  ];

  function restartTimer(newInterval: number) {
    clearInterval(timer);
    currentInterval = newInterval;
    timer = setInterval(tick, newInterval);
  }

  function stop() {
    clearInterval(timer);
    for (const unsubscribe of unsubscribeFunctions) unsubscribe();
    scope.close();
  }

  function finish(callback?: () => void) {
    if (scope.isClosed()) return;
    stop();
    callback?.();
  }

  async function tick() {
    isOverdue = appState.current() === 'background';
    if (isOverdue || pendingRequestNumber) return;
    requestCount += 1;
    const requestNumber = requestCount;
    pendingRequestNumber = requestNumber;
    attemptCount += 1;
    let result: Result | undefined;
    try {
      result = await check(scope);
    } catch (failure) {
      if (isFatal?.(failure)) return finish(() => onFailure?.(failure));
    }
    if (result !== undefined) return finish(() => onResult(result));
    if (pendingRequestNumber !== requestNumber || scope.isClosed()) return;
    pendingRequestNumber = 0;
    if (maxAttempts !== undefined && attemptCount >= maxAttempts && appState.current() === 'active')
      finish(onGiveUp);
    else if (doublesInterval) restartTimer(currentInterval * 2);
  }

  return stop;
}
