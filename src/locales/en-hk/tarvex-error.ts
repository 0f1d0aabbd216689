/**
 * Exports an empty table, so this locale adds no messages of its own under this name.
 */
export const tarvexError = {};
