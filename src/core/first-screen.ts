let open: () => void;

/** Completes when the first screen has what it shows, and the device a moment for what nobody waits for. */
export const afterFirstScreen = new Promise<void>((resolve) => {
  open = resolve;
});

/** A request without an answer must not hold back the rest for ever. */
const FIRST_SCREEN_TIMEOUT = 5000;

let isShown = false;
let requests = 0;

function settle() {
  if (!isShown || requests) return;
  (globalThis.requestIdleCallback ?? setTimeout)(() => {
    if (!requests) open();
  });
}

/** Whoever ends the start calls this: by the first screen, or by what is shown in its place. */
export function firstScreenShown() {
  isShown = true;
  settle();
  setTimeout(() => open(), FIRST_SCREEN_TIMEOUT);
}

/** Has what nobody waits for leave the connection to this request. */
export async function comesFirst<Answer>(request: Promise<Answer>): Promise<Answer> {
  requests += 1;
  try {
    return await request;
  } finally {
    requests -= 1;
    settle();
  }
}
