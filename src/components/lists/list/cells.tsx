/** Phones read a list by the places of its rows, so the list's own cells do. */
export const Cell = undefined;
