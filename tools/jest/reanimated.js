// Reanimated's own mock, with additions for the bottom sheet library.
const { useRef, useState } = require('react');
const mock = require('react-native-reanimated/mock');

/** Adds the listener methods that the gesture library calls on shared values. The mock lacks them. */
const makeMutable = (value) =>
  new Proxy(mock.useSharedValue(value), {
    get: (shared, name) => (name === 'addListener' || name === 'removeListener' ? () => {} : shared[name]),
  });

module.exports = {
  ...mock,
  __esModule: true,
  makeMutable,
  useAnimatedRef: () => useRef(null),
  useSharedValue: (value) => useState(() => makeMutable(value))[0],
  useReducedMotion: () => false,
};
