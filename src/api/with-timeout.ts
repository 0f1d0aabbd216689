import { createNetworkError } from './error';

/** Rejects with a network error if the promise doesn't settle in time. Doesn't cancel the request. */
export function withTimeout<Result>(milliseconds: number, promise: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeoutPromise = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(createNetworkError()), milliseconds);
  });
  return Promise.race([promise, timeoutPromise]).finally(() => clearTimeout(timer));
}
