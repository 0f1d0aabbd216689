/**
 * An empty section, so no Simplified Chinese text is defined under it.
 */
export const tarvexError = {};
