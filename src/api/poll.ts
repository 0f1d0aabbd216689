import { onForeground } from '@/helpers/foreground';
import { appState } from '@/platform/app-state';
import { newRequestScope, type RequestScope } from './scope';

export interface PollOptions<Answer> {
  /** The poll ends when this scope closes; a screen passes `useRequestScope()`. */
  ownerScope: RequestScope;
  /** In milliseconds. The first request goes out after one interval. */
  interval: number;
  /** Sends the request in the given scope. Resolves to `undefined` while there is no answer yet. */
  check: (scope: RequestScope) => Promise<Answer | undefined>;
  onResult: (answer: Answer) => void;
  /** Picks the failures that end the poll. After any other failure the next tick tries again. */
  isFatal?: (failure: unknown) => boolean;
  onFailure?: (failure: unknown) => void;
  /** The count restarts when the application returns to the foreground. */
  maxAttempts?: number;
  onGiveUp?: () => void;
}

/**
 * Repeats a request, one at a time, until it has an answer, and pauses in the background. At most one of the callbacks
 * is called, once. Returns the function that stops this run and no other.
 */
export function startPoll<Answer>(options: PollOptions<Answer>): () => void {
  const { ownerScope, interval, check, onResult, isFatal, onFailure, maxAttempts, onGiveUp } = options;
  if (ownerScope.isClosed()) return () => {};

  // A scope per run keeps two polls of the same endpoint from cancelling each other.
  const scope = newRequestScope();
  let requests = 0;
  /** The number of the request that the next one waits for. */
  let awaited = 0;
  let tries = 0;
  /** Whether a request was due in the background. */
  let isOverdue = false;

  const timer = setInterval(tick, interval);
  const subscriptions = [
    ownerScope.onClose(stop),
    onForeground(() => {
      tries = 0;
      // Phones cut the connections of an application in the background, often without a word.
      awaited = 0;
      if (isOverdue) void tick();
    }),
  ];

  function stop() {
    clearInterval(timer);
    for (const unsubscribe of subscriptions) unsubscribe();
    scope.close();
  }

  function finish(report?: () => void) {
    if (scope.isClosed()) return;
    stop();
    report?.();
  }

  async function tick() {
    isOverdue = appState.current() === 'background';
    if (isOverdue || awaited) return;
    requests += 1;
    const own = requests;
    awaited = own;
    tries += 1;
    let answer: Answer | undefined;
    try {
      answer = await check(scope);
    } catch (failure) {
      if (isFatal?.(failure)) return finish(() => onFailure?.(failure));
    }
    if (answer !== undefined) return finish(() => onResult(answer));
    if (awaited !== own) return;
    awaited = 0;
    if (maxAttempts !== undefined && tries >= maxAttempts && appState.current() === 'active')
      finish(onGiveUp);
  }

  return stop;
}
