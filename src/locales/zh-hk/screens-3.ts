export const screens3 = {};
