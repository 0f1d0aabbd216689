const initialState = { showLoading: false };

/** This slice never changes. The loading overlay reads its default from here. */
export function screen(state: { showLoading: boolean } = initialState) {
  return state;
}
