// The library's own mock, with what the sheet library needs besides.
const { useState } = require('react');
const mock = require('react-native-reanimated/mock');

const { useSharedValue: makeMutable } = mock;

module.exports = {
  ...mock,
  __esModule: true,
  makeMutable,
  useSharedValue: (value) => useState(() => makeMutable(value))[0],
  useReducedMotion: () => false,
};
