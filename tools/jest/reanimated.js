// Extends Reanimated's own mock for the gesture and bottom sheet libraries.
const { useRef, useState } = require('react');
const reanimatedMock = require('react-native-reanimated/mock');

/**
 * Creates a shared value with the listener methods that the gesture library calls. Reanimated's mock lacks
 * them.
 */
const makeMutable = (value) =>
  new Proxy(reanimatedMock.useSharedValue(value), {
    get: (shared, name) => (name === 'addListener' || name === 'removeListener' ? () => {} : shared[name]),
  });

module.exports = {
  ...reanimatedMock,
  __esModule: true,
  makeMutable,
  useAnimatedRef: () => useRef(null),
  useSharedValue: (value) => useState(() => makeMutable(value))[0],
  useReducedMotion: () => false,
};
