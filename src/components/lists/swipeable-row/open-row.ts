let closeOpenRow: (() => void) | undefined;

/** One row at a time lies open: the row that opens hands over its `close`, and the one before it closes. */
export function claimOpenRow(close: () => void) {
  if (closeOpenRow !== close) closeOpenRow?.();
  closeOpenRow = close;
}

export function releaseOpenRow(close: () => void) {
  if (closeOpenRow === close) closeOpenRow = undefined;
}
