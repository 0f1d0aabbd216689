/** Sooner than a customer can react to what has just opened. */
const IDLE_TIMEOUT = 300;

/** Runs `work` once nothing is waiting to be rendered, or after a short timeout. Returns a function that cancels it. */
export function runWhenIdle(work: () => void) {
  // Safari has no idle callbacks.
  if (!globalThis.requestIdleCallback) {
    const timer = setTimeout(work, IDLE_TIMEOUT);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(work, { timeout: IDLE_TIMEOUT });
  return () => cancelIdleCallback(request);
}
