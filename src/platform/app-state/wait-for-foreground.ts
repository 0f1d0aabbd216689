import { appState } from '.';

/** Resolves once the customer has the application before them, at once if they have it already. */
export const waitForForeground = () =>
  new Promise<void>((resolve) => {
    if (appState.current() === 'active') return resolve();
    const end = appState.onChange((state) => {
      if (state !== 'active') return;
      end();
      resolve();
    });
  });
