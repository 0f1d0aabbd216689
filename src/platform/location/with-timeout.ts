import type { Locate } from './types';

export const MAX_POSITION_AGE = 10_000;
export const TIMEOUT = 10_000;

/** Returns "unavailable" if `locate` fails or takes too long. */
export const withTimeout =
  (locate: Locate): Locate =>
  async () => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<'unavailable'>((resolve) => {
      timer = setTimeout(resolve, TIMEOUT, 'unavailable');
    });
    const result = await Promise.race([locate().catch(() => 'unavailable' as const), timeout]);
    clearTimeout(timer);
    return result;
  };
