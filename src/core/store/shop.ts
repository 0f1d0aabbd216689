const initialState = { code: '' };

/** This slice never changes. Brand and product lists read their default shop from here. */
export function shop(state: { code: string } = initialState) {
  return state;
}
