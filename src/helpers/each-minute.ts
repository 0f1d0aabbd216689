import { serverNow } from '@/core/shop-clock';

const MINUTE = 60_000;
/** The clocks agree to about a second, and at midnight the server must have reached the new day. */
const MARGIN = 2000;

/** Calls the listener just after each full minute of the server's clock. Returns the function that ends it. */
export function onEachMinute(listener: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        wait();
        listener();
      },
      MINUTE - ((serverNow() - MARGIN) % MINUTE),
    );
  };
  wait();
  return () => clearTimeout(timer);
}
