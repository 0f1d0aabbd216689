/**
 * Keeps FlashList's default cell. Only browsers need a custom one, because native screen readers go by the
 * position of the rows on screen.
 */
export const Cell = undefined;
