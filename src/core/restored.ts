import { startTransition, useEffect, useState } from 'react';
import { Locale } from './locale';
import { persistor, stateStore } from './store';

/** How long a first launch may wait for the settings, which would have everything render a second time. */
const SETTINGS_WAIT = 300;

/** Resolves when the store has the system settings, which only a first launch has to download. */
export async function waitForSettings() {
  const areKnown = () => stateStore.getState().systemSetting.systemSettings.length > 0;
  if (areKnown()) return;
  await new Promise<void>((resolve) => {
    const end = stateStore.subscribe(() => {
      if (!areKnown()) return;
      end();
      resolve();
    });
  });
}

let isRestored = false;
const restored = Promise.all([persistor.restored, Locale.ready])
  .then(() => Promise.race([waitForSettings(), new Promise((resolve) => setTimeout(resolve, SETTINGS_WAIT))]))
  .then(() => {
    isRestored = true;
  });

/** Whether the stored state and the translations have loaded; nothing may render before. */
export function useIsStateRestored() {
  const [open, setOpen] = useState(isRestored);
  useEffect(() => {
    // As a transition, so that replies are handled while the first screen renders, and ask for what comes next.
    restored.then(() => startTransition(() => setOpen(true)));
  }, []);
  return open;
}
