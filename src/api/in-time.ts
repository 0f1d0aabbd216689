import { noReply } from './error';

/** Rejects as an unanswered request after the timeout. The work itself is not cancelled. */
export function inTime<Result>(milliseconds: number, answer: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(noReply()), milliseconds);
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}
