let closeOpenRow: (() => void) | undefined;

/** Marks a row as the open one and closes the previous one, because only one row may be open at a time. */
export function claimOpenRow(close: () => void) {
  if (closeOpenRow !== close) closeOpenRow?.();
  closeOpenRow = close;
}

export function releaseOpenRow(close: () => void) {
  if (closeOpenRow === close) closeOpenRow = undefined;
}
