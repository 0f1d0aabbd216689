let open: () => void;

/** Completes when something stands on the screen and the device has a moment for what nobody waits for. */
export const afterFirstScreen = new Promise<void>((resolve) => {
  open = resolve;
});

/** Whoever ends the start calls this: by the first screen, or by what is shown in its place. */
export function firstScreenShown() {
  (globalThis.requestIdleCallback ?? setTimeout)(() => open());
}
