let closeOpenRow: (() => void) | undefined;

/** Registers a row as the open row, and closes the previous one. Only one row can be open at a time. */
export function registerOpenRow(close: () => void) {
  if (closeOpenRow !== close) closeOpenRow?.();
  closeOpenRow = close;
}

export function unregisterOpenRow(close: () => void) {
  if (closeOpenRow === close) closeOpenRow = undefined;
}
