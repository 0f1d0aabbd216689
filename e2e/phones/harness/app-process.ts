const originalGlobals = { Date, setTimeout, setInterval, fetch };

let clockOffset = 0;

/** Sets the phone's clock. The clock keeps running from the new time. */
export function setClock(now: Date) {
  clockOffset = now.getTime() - originalGlobals.Date.now();
}

const getPhoneTime = () => originalGlobals.Date.now() + clockOffset;
/**
 * Returns NaN for date strings that aren't in ISO format, because Hermes can't parse them. Returns all other
 * values unchanged.
 */
const replaceNonIsoDate = (value: unknown) =>
  typeof value === 'string' && !/^\d{4}(-\d\d){0,2}([T ]\d\d:\d\d.*)?$/.test(value) ? Number.NaN : value;
globalThis.Date = new Proxy(originalGlobals.Date, {
  construct: (target, args, newTarget) =>
    Reflect.construct(
      target,
      args.length > 1 ? args : [args.length ? replaceNonIsoDate(args[0]) : getPhoneTime()],
      newTarget,
    ),
  get: (target, key) => (key === 'now' ? getPhoneTime : Reflect.get(target, key)),
});

let intervalSpeed = 1;

/** Speeds up the app's intervals, such as payment polling, by this factor. */
export function setIntervalSpeed(factor: number) {
  intervalSpeed = factor;
}

let pendingRequestCount = 0;

export const getPendingRequestCount = () => pendingRequestCount;

/**
 * Simulates a new app process with its own timers and `fetch`. Returns a function that ends the process. Its
 * timers then stop, and its pending requests never settle.
 */
export function startProcess() {
  const timers = new Set<NodeJS.Timeout>();
  let isRunning = true;
  const createTimerFunction =
    (startTimer: (callback: () => void, delay?: number) => NodeJS.Timeout) =>
    (callback: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) => {
      const timer = startTimer(() => isRunning && callback(...args), delay);
      timers.add(timer);
      return timer.unref();
    };
  const unsettledPromise = new Promise<never>(() => {});
  Object.assign(globalThis, {
    setTimeout: createTimerFunction(originalGlobals.setTimeout),
    setInterval: createTimerFunction((run, delay = 0) =>
      originalGlobals.setInterval(run, delay / intervalSpeed),
    ),
    async fetch(...args: Parameters<typeof fetch>) {
      pendingRequestCount += 1;
      try {
        const response = await originalGlobals.fetch(...args);
        // Read the whole body first, so that no part of it can arrive after the process has ended.
        await response.clone().arrayBuffer();
        return isRunning ? response : unsettledPromise;
      } catch (error) {
        return isRunning ? Promise.reject(error) : unsettledPromise;
      } finally {
        pendingRequestCount -= 1;
      }
    },
  });
  return () => {
    isRunning = false;
    for (const timer of timers) clearTimeout(timer);
  };
}

/** The real globals, which tests can still use after the simulated app process has been shut down. */
export const realEnvironment = {
  fetch: originalGlobals.fetch,
  now: originalGlobals.Date.now,
  wait: (ms: number) => new Promise((resolve) => originalGlobals.setTimeout(resolve, ms)),
};
