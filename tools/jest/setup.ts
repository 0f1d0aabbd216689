import './animation-mocks';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

// Suppress React's deprecation warning for the test renderer.
Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

// Replace all platform modules with their fakes. The modules' own tests undo this with `jest.unmock`.
const platformFolder = join(__dirname, '../../src/platform');
for (const entry of readdirSync(platformFolder, { withFileTypes: true })) {
  if (!entry.isDirectory()) continue;
  const moduleFolder = join(platformFolder, entry.name);
  jest.doMock(moduleFolder, () => jest.requireActual(join(moduleFolder, 'fake')));
}

// Skip the check for a gesture root view. The navigator contains one, but most components are tested without
// the navigator. End-to-end tests include the check.
jest.doMock('react-native-gesture-handler/src/v3/detectors/useEnsureGestureHandlerRootView', () => ({
  useEnsureGestureHandlerRootView() {},
}));

jest.doMock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default: require('../../src/components/overlays/modal-layer/fake-modal').FakeModal,
}));

// Give queries that wait for an element enough time on a busy machine.
jest.doMock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 20_000 });
  return library;
});

// Prevent pending timers from keeping the worker alive after the last test.
const originalSetTimeout = globalThis.setTimeout;
Object.assign(globalThis, {
  setTimeout(...args: Parameters<typeof originalSetTimeout>) {
    const timer = originalSetTimeout(...args);
    // Skip this in the browser environment, where timers are numbers and end with the page.
    if (typeof timer === 'object') timer.unref();
    return timer;
  },
});
