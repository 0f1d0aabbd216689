export const screens1 = {};
