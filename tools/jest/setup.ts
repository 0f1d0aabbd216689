import './animation-mocks';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

// Without this, React warns about the test renderer.
Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

// Replace all platform modules with their fakes. The modules' own tests undo this with `jest.unmock`.
const platform = join(__dirname, '../../src/platform');
for (const entry of readdirSync(platform, { withFileTypes: true })) {
  if (!entry.isDirectory()) continue;
  const folder = join(platform, entry.name);
  jest.doMock(folder, () => jest.requireActual(join(folder, 'fake')));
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

// Don't let timers that are still pending after the last test keep the worker alive.
const originalSetTimeout = globalThis.setTimeout;
Object.assign(globalThis, {
  setTimeout(...args: Parameters<typeof originalSetTimeout>) {
    const timer = originalSetTimeout(...args);
    // In the browser environment, a timer is a number and ends with the page.
    if (typeof timer === 'object') timer.unref();
    return timer;
  },
});
