import { appState } from '.';

/** Resolves once the app is in the foreground, or immediately if it already is. */
export const waitForForeground = () =>
  new Promise<void>((resolve) => {
    if (appState.current() === 'active') return resolve();
    const unsubscribe = appState.onChange((state) => {
      if (state !== 'active') return;
      unsubscribe();
      resolve();
    });
  });
