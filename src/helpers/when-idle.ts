/**
 * The maximum delay in milliseconds. It is short, so that the work starts before the customer uses a newly
 * opened screen.
 */
const IDLE_TIMEOUT = 300;

/**
 * Runs `work` when the app is idle, or after `IDLE_TIMEOUT` at the latest. Returns a function that cancels
 * the work.
 */
export function runWhenIdle(work: () => void) {
  // Use a timer in Safari, which does not support `requestIdleCallback`.
  if (!globalThis.requestIdleCallback) {
    const timer = setTimeout(work, IDLE_TIMEOUT);
    return () => clearTimeout(timer);
  }
  const callbackId = requestIdleCallback(work, { timeout: IDLE_TIMEOUT });
  return () => cancelIdleCallback(callbackId);
}
