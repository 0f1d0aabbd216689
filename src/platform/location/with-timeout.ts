import type { Locate } from './types';

export const MAX_AGE = 10_000;
export const TIMEOUT = 10_000;

/** A failure or a late answer counts as no position. */
export const withTimeout =
  (locate: Locate): Locate =>
  async () => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const late = new Promise<'unavailable'>((resolve) => {
      timer = setTimeout(resolve, TIMEOUT, 'unavailable');
    });
    const answer = await Promise.race([locate().catch(() => 'unavailable' as const), late]);
    clearTimeout(timer);
    return answer;
  };
