/*
 * Races a position lookup against a timer, so that callers get an answer even while the lookup is
 * still pending.
 */
import type { Locate } from './types';

export const MAX_POSITION_AGE = 10_000;
export const LOCATION_TIMEOUT = 10_000;

/** Makes `locate` return "unavailable" if it fails or takes too long. */
export const withTimeout =
  (locate: Locate): Locate =>
  async () => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeoutPromise = new Promise<'unavailable'>((resolve) => {
      timer = setTimeout(resolve, LOCATION_TIMEOUT, 'unavailable');
    });
    const result = await Promise.race([locate().catch(() => 'unavailable' as const), timeoutPromise]);
    // If `locate` wins, this keeps the timer from staying scheduled for the rest of the ten
    // seconds.
    clearTimeout(timer);
    return result;
  };
