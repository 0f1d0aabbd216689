export const screens2 = {};
