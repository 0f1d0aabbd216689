import { noReply } from './error';

/** Fails like a request without a reply when the answer takes longer. What comes later is simply not awaited. */
export function inTime<Result>(milliseconds: number, answer: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(noReply()), milliseconds);
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}
