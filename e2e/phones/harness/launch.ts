import type * as Library from '@testing-library/react-native/pure';
import { startProcess } from './app-process';
import { emitNativeEvent, getNativeState } from './native-state';

const WINDOW_METRICS = { width: 390, height: 844, scale: 2, fontScale: 1 };

/** Launches the app in a new process, with the data that is already stored on the phone. */
export async function launchInNewProcess(session?: { authToken: string; userId: number }) {
  jest.resetModules();
  getNativeState().listeners.clear();
  const endProcess = startProcess();
  const testingLibrary: typeof Library = require('@testing-library/react-native/pure');
  const reactNative: typeof import('react-native') = require('react-native');
  reactNative.Dimensions.set({ window: WINDOW_METRICS, screen: WINDOW_METRICS });

  require('@/platform/random/install');
  const { persistor, stateStore }: typeof import('@/core/store') = require('@/core/store');
  if (session) {
    await persistor.restored;
    stateStore.dispatch({ type: 'LOGIN_AUTH_TOKEN_CHANGED', ...session });
  }
  const { App }: typeof import('@/app/App') = require('@/app/App');
  // Let React apply updates whenever they arrive, as on a phone. Otherwise, React warns about every update
  // outside `act`.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const renderApp = () => testingLibrary.render(require('react').createElement(App));

  const app = {
    library: testingLibrary,
    reactNative,
    screen: renderApp(),
    store: stateStore,
    /** Closes the app and opens it again in the same process. */
    reopen() {
      app.screen.unmount();
      if (reactNative.Platform.OS === 'android') getNativeState().activityCount += 1;
      // Start in the background, because JavaScript renders before the new activity is in the foreground
      // (`ReactHostImpl.kt`).
      getNativeState().appState = 'background';
      app.screen = renderApp();
      setTimeout(() => {
        getNativeState().appState = 'active';
        emitNativeEvent('change', 'active');
      }, 50);
    },
    async terminate() {
      await persistor.flush();
      app.screen.unmount();
      endProcess();
    },
  };
  return app;
}

export type RunningApp = Awaited<ReturnType<typeof launchInNewProcess>>;
