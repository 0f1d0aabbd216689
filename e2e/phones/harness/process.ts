const real = { Date, setTimeout, setInterval, fetch };

let offset = 0;

/** Moves the phone's clock, which keeps running from there. */
export function setClock(now: Date) {
  offset = now.getTime() - real.Date.now();
}

const now = () => real.Date.now() + offset;
/** Hermes reads only ISO forms, where Node guesses at almost anything. */
const asHermes = (value: unknown) =>
  typeof value === 'string' && !/^\d{4}(-\d\d){0,2}([T ]\d\d:\d\d.*)?$/.test(value) ? Number.NaN : value;
globalThis.Date = new Proxy(real.Date, {
  construct: (target, args, made) =>
    Reflect.construct(target, args.length > 1 ? args : [args.length ? asHermes(args[0]) : now()], made),
  get: (target, key) => (key === 'now' ? now : Reflect.get(target, key)),
});

let pace = 1;

/** Makes the application's intervals, such as the poll of a payment, that many times as short. */
export function setTimerSpeed(times: number) {
  pace = times;
}

let running = 0;

/** How many requests of the application have no reply yet. */
export const runningRequests = () => running;

/** Gives one run of the application its timers and requests. The result ends them, as the end of a process does. */
export function startProcess() {
  const timers = new Set<NodeJS.Timeout>();
  let isRunning = true;
  const tracked =
    (start: (run: () => void, delay?: number) => NodeJS.Timeout) =>
    (run: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) => {
      const timer = start(() => isRunning && run(...args), delay);
      timers.add(timer);
      return timer.unref();
    };
  const never = new Promise<never>(() => {});
  Object.assign(globalThis, {
    setTimeout: tracked(real.setTimeout),
    setInterval: tracked((run, delay = 0) => real.setInterval(run, delay / pace)),
    async fetch(...args: Parameters<typeof fetch>) {
      running += 1;
      try {
        const response = await real.fetch(...args);
        // Reading the body here keeps a reply from arriving after the end.
        await response.clone().arrayBuffer();
        return isRunning ? response : never;
      } catch (error) {
        return isRunning ? Promise.reject(error) : never;
      } finally {
        running -= 1;
      }
    },
  });
  return () => {
    isRunning = false;
    for (const timer of timers) clearTimeout(timer);
  };
}

/** For the journey itself: not ended with the application. */
export const realEnvironment = {
  fetch: real.fetch,
  now: real.Date.now,
  wait: (ms: number) => new Promise((resolve) => real.setTimeout(resolve, ms)),
};
