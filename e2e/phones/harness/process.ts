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
    setInterval: tracked(real.setInterval),
    async fetch(...args: Parameters<typeof fetch>) {
      try {
        const response = await real.fetch(...args);
        // Reading the body here keeps a reply from arriving after the end.
        await response.clone().arrayBuffer();
        return isRunning ? response : never;
      } catch (error) {
        return isRunning ? Promise.reject(error) : never;
      }
    },
  });
  return () => {
    isRunning = false;
    for (const timer of timers) clearTimeout(timer);
  };
}

/** For the journey itself: not ended with the application. */
export const outside = {
  fetch: real.fetch,
  now: real.Date.now,
  wait: (ms: number) => new Promise((resolve) => real.setTimeout(resolve, ms)),
};
