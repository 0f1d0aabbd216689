let open: () => void;

/** Resolves once the first screen has its data and the device is idle; background work waits for it. */
export const afterFirstScreen = new Promise<void>((resolve) => {
  open = resolve;
});

/** An unanswered request must not delay background work for ever. */
const FIRST_SCREEN_TIMEOUT = 5000;

let isShown = false;
let requests = 0;

function settle() {
  if (!isShown || requests) return;
  (globalThis.requestIdleCallback ?? setTimeout)(() => {
    if (!requests) open();
  });
}

/** Called when start-up ends, with the first screen or with a notice in its place. */
export function markFirstScreenShown() {
  isShown = true;
  settle();
  setTimeout(() => open(), FIRST_SCREEN_TIMEOUT);
}

/** Delays background work until this request has settled, so that it does not compete for the connection. */
export async function prioritiseRequest<Answer>(request: Promise<Answer>): Promise<Answer> {
  requests += 1;
  try {
    return await request;
  } finally {
    requests -= 1;
    settle();
  }
}
