let closeOpenRow: (() => void) | undefined;

/** Only one row is open at a time: this closes the previous one and remembers the new one. */
export function claimOpenRow(close: () => void) {
  if (closeOpenRow !== close) closeOpenRow?.();
  closeOpenRow = close;
}

export function releaseOpenRow(close: () => void) {
  if (closeOpenRow === close) closeOpenRow = undefined;
}
