let resolveFirstScreen: () => void;

/** Resolves when the first screen has its data and the app is idle. Start background work after this. */
export const afterFirstScreen = new Promise<void>((resolve) => {
  resolveFirstScreen = resolve;
});

/** Milliseconds after which background work starts, even if the first screen's requests are still pending. */
const FIRST_SCREEN_TIMEOUT = 5000;

let isFirstScreenShown = false;
let pendingRequests = 0;

function resolveWhenIdle() {
  if (!isFirstScreenShown || pendingRequests) return;
  (globalThis.requestIdleCallback ?? setTimeout)(() => {
    if (!pendingRequests) resolveFirstScreen();
  });
}

/** Call this when the app shows its first screen or a blocking screen, such as the forced upgrade. */
export function markFirstScreenShown() {
  isFirstScreenShown = true;
  resolveWhenIdle();
  setTimeout(() => resolveFirstScreen(), FIRST_SCREEN_TIMEOUT);
}

/** Delays background work until `request` has settled, so that the two do not compete for bandwidth. */
export async function prioritiseRequest<Result>(request: Promise<Result>): Promise<Result> {
  pendingRequests += 1;
  try {
    return await request;
  } finally {
    pendingRequests -= 1;
    resolveWhenIdle();
  }
}
