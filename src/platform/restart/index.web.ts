import { page } from './page.web';
import { finishTasks } from './tasks';
import type { Restart, RestartInPlace, SavedBackStack } from './types';

export { beforeRestart } from './tasks';

export const savedBackStack: SavedBackStack = { setUrlSource() {}, take: async () => [] };

async function leave(go: () => void | Promise<void>) {
  await finishTasks();
  // Without a connection the page could not be loaded, and what is open would be lost.
  if (navigator.onLine) await go();
}

export const restart: Restart = () =>
  leave(() => {
    // The back button may bring this page back from the browser's cache, as it was for the customer who has left.
    addEventListener('pageshow', ({ persisted }) => {
      if (persisted) page.reload();
    });
    page.open('/');
  });

/** A browser also takes a network that leads nowhere for a connection. */
async function reload() {
  const reply = await fetch(location.href, { cache: 'no-store' }).catch(() => null);
  // With an error page of the host the shop would be gone.
  if (reply?.ok || reply?.status === 404) page.reload();
}

export const restartInPlace: RestartInPlace = () => leave(reload);
