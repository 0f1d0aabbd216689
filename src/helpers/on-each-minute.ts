import { serverNow } from '@/core/shop-clock';

const MINUTE = 60_000;
/**
 * Milliseconds to wait after the start of each minute. The app's estimate of the server time can be off by
 * about a second. Without this delay, a request at midnight could still return the previous day's data.
 */
const CLOCK_TOLERANCE = 2000;
/**
 * Milliseconds to wait after midnight before reloading data. The delay is random, so that not all devices
 * send their requests in the same second.
 */
export const NEW_DAY_LOAD_DELAY = CLOCK_TOLERANCE + Math.random() * 18_000;

/**
 * Calls the listener every minute, `delay` milliseconds after the minute starts on the server's clock.
 * Returns the unsubscribe function.
 */
export function onEachMinute(listener: () => void, delay = CLOCK_TOLERANCE) {
  let timer: ReturnType<typeof setTimeout>;
  const scheduleNext = () => {
    timer = setTimeout(
      () => {
        scheduleNext();
        listener();
      },
      MINUTE - ((serverNow() - delay) % MINUTE),
    );
  };
  scheduleNext();
  return () => clearTimeout(timer);
}
