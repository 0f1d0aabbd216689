import './motion';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

// React otherwise warns of the renderer that components are tested with.
Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

// No test reaches the device: the modules' own tests lift this with `jest.unmock`.
const platform = join(__dirname, '../../src/platform');
for (const entry of readdirSync(platform, { withFileTypes: true })) {
  if (!entry.isDirectory()) continue;
  const folder = join(platform, entry.name);
  jest.doMock(folder, () => jest.requireActual(join(folder, 'fake')));
}

// Most components are tested outside the navigator that makes room for gestures around them. The journeys have it.
jest.doMock('react-native-gesture-handler/src/v3/detectors/useEnsureGestureHandlerRootView', () => ({
  useEnsureGestureHandlerRootView() {},
}));

jest.doMock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default: require('../../src/components/overlays/modal-layer/fake-modal').FakeModal,
}));

// Waiting for something to appear is given the time that a busy machine needs.
jest.doMock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 20_000 });
  return library;
});

// What the application would do seconds after the last test of a file keeps no worker from ending.
const start = globalThis.setTimeout;
Object.assign(globalThis, {
  setTimeout(...given: Parameters<typeof start>) {
    const timer = start(...given);
    // In the browser's environment it is a number, and ends with the page.
    if (typeof timer === 'object') timer.unref();
    return timer;
  },
});
