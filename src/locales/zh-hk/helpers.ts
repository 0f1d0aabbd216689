/**
 * An empty section that the Hong Kong table in index.ts still includes.
 */
export const helpers = {};
