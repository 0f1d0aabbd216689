import { startTransition, useEffect, useState } from 'react';
import { Locale } from './locale';
import { persistor, stateStore } from './store';

/** Milliseconds to wait for the settings on the first launch. If they arrive later, the app renders twice. */
const SETTINGS_TIMEOUT = 300;

/** Resolves when the Redux store has the system settings. Only the first launch has to download them. */
export async function waitForSettings() {
  const hasSettings = () => stateStore.getState().systemSetting.systemSettings.length > 0;
  if (hasSettings()) return;
  await new Promise<void>((resolve) => {
    const unsubscribe = stateStore.subscribe(() => {
      if (!hasSettings()) return;
      unsubscribe();
      resolve();
    });
  });
}

let isRestored = false;
const restorePromise = Promise.all([persistor.restored, Locale.ready])
  .then(() =>
    Promise.race([waitForSettings(), new Promise((resolve) => setTimeout(resolve, SETTINGS_TIMEOUT))]),
  )
  .then(() => {
    isRestored = true;
  });

/** Returns whether the stored state and the translations have loaded. Render nothing until then. */
export function useIsStateRestored() {
  const [isReady, setReady] = useState(isRestored);
  useEffect(() => {
    // Use a transition, so that the app can process responses and send requests while the first screen
    // renders.
    restorePromise.then(() => startTransition(() => setReady(true)));
  }, []);
  return isReady;
}
