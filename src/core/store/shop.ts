const initial = { code: '' };

/** A fixed value that brand and product lists read as their default shop. */
export function shop(state: { code: string } = initial) {
  return state;
}
