const initial = { showLoading: false };

/** A fixed value that the loading overlay reads as its default. */
export function screen(state: { showLoading: boolean } = initial) {
  return state;
}
