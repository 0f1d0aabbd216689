import { serverNow } from '@/core/shop-clock';

const MINUTE = 60_000;
/** The clocks agree to about a second, and at midnight the server must have reached the new day. */
const MARGIN = 2000;
/** For what is loaded on a new day: drawn at each start, so that open applications do not all load in one second. */
export const NEW_DAY_LOAD_DELAY = MARGIN + Math.random() * 18_000;

/** Calls the listener just after each full minute of the server's clock. Returns the function that ends it. */
export function onEachMinute(listener: () => void, margin = MARGIN) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        wait();
        listener();
      },
      MINUTE - ((serverNow() - margin) % MINUTE),
    );
  };
  wait();
  return () => clearTimeout(timer);
}
