/**
 * Keeps FlashList's default cell. Only browsers need a custom cell, because native screen readers follow the
 * order of the rows on screen.
 */
export const Cell = undefined;
