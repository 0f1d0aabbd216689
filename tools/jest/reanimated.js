// The library's own mock, with what the sheet library needs besides.
const { useRef, useState } = require('react');
const mock = require('react-native-reanimated/mock');

const { useSharedValue: makeMutable } = mock;

module.exports = {
  ...mock,
  __esModule: true,
  makeMutable,
  useAnimatedRef: () => useRef(null),
  useSharedValue: (value) => useState(() => makeMutable(value))[0],
  useReducedMotion: () => false,
};
