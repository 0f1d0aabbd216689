import { serverNow } from '@/core/shop-clock';

const MINUTE = 60_000;
/**
 * Milliseconds to wait after a full minute, because the clocks of the device and the server can differ by
 * about a second. At midnight, the server must have reached the new day.
 */
const CLOCK_TOLERANCE = 2000;
/**
 * Delay for requests at midnight. It is random, so that not all open apps send their requests in the same
 * second.
 */
export const NEW_DAY_LOAD_DELAY = CLOCK_TOLERANCE + Math.random() * 18_000;

/**
 * Calls the listener `delay` milliseconds after each full minute of the server's clock. Returns the
 * unsubscribe function.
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
