const initialState = { showLoading: false };

/** The default visibility of the loading overlay. No action changes this slice. */
export function screen(state: { showLoading: boolean } = initialState) {
  return state;
}
