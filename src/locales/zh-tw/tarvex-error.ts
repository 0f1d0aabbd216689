export const tarvexError = {};
