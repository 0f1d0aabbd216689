// The library's own mock, with what the sheet library needs besides.
const { useRef, useState } = require('react');
const mock = require('react-native-reanimated/mock');

/** The gesture library listens to shared values, which the mock does not offer. */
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
