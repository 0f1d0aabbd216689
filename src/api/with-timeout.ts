import { createNetworkError } from './error';

/** Rejects as an unanswered request after the timeout. The work itself is not cancelled. */
export function withTimeout<Result>(milliseconds: number, answer: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(createNetworkError()), milliseconds);
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}
