import type * as Library from '@testing-library/react-native/pure';
import { emitNativeEvent, getNativeState } from './native-state';
import { startProcess } from './process';

const WINDOW = { width: 390, height: 844, scale: 2, fontScale: 1 };

/** Starts the application from its first line, with what the phone has stored. */
export async function launch(login?: { authToken: string; userId: number }) {
  jest.resetModules();
  getNativeState().listeners.clear();
  const endProcess = startProcess();
  const library: typeof Library = require('@testing-library/react-native/pure');
  const reactNative: typeof import('react-native') = require('react-native');
  reactNative.Dimensions.set({ window: WINDOW, screen: WINDOW });

  require('@/platform/random/install');
  const { persistor, stateStore }: typeof import('@/core/store') = require('@/core/store');
  if (login) {
    await persistor.restored;
    stateStore.dispatch({ type: 'LOGIN_AUTH_TOKEN_CHANGED', ...login });
  }
  const { App }: typeof import('@/app/App') = require('@/app/App');
  // Replies and timers arrive when they will, as on a phone, and not inside `act`.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const open = () => library.render(require('react').createElement(App));

  const app = {
    library,
    reactNative,
    screen: open(),
    store: stateStore,
    /** Closes the application and opens it again in the same process. */
    reopen() {
      app.screen.unmount();
      if (reactNative.Platform.OS === 'android') getNativeState().activities += 1;
      // As in `ReactHostImpl.kt`, the JavaScript renders before the new activity has come to the front.
      getNativeState().appState = 'background';
      app.screen = open();
      setTimeout(() => {
        getNativeState().appState = 'active';
        emitNativeEvent('change', 'active');
      }, 50);
    },
    async end() {
      await persistor.flush();
      app.screen.unmount();
      endProcess();
    },
  };
  return app;
}

export type RunningApp = Awaited<ReturnType<typeof launch>>;
