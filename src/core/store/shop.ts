const initialState = { code: '' };

/** The default shop code for brand and product lists. No action changes this slice. */
export function shop(state: { code: string } = initialState) {
  return state;
}
