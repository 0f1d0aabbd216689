import { page } from './page.web';
import { runRestartTasks } from './tasks';
import type { Restart, RestartInPlace, SavedBackStack } from './types';

export { beforeRestart } from './tasks';

export const savedBackStack: SavedBackStack = { setUrlSource() {}, take: async () => [] };

async function leavePage(navigate: () => void | Promise<void>) {
  await runRestartTasks();
  // Stay on the page while offline. Reloading would fail, and the page's content would be lost.
  if (navigator.onLine) await navigate();
}

export const restart: Restart = () =>
  leavePage(() => {
    // The back button may restore this page from the browser's cache, with its state from before the restart.
    // Reload the page in that case.
    addEventListener('pageshow', ({ persisted }) => {
      if (persisted) page.reload();
    });
    page.open('/');
  });

/**
 * Checks the connection before reloading, because `navigator.onLine` is true even on networks without
 * internet access.
 */
async function reloadIfReachable() {
  const response = await fetch(location.href, { cache: 'no-store' }).catch(() => null);
  // Don't replace the app with the host's error page. Status 404 is an exception: some static hosts use it
  // when they serve the app itself.
  if (response?.ok || response?.status === 404) page.reload();
}

export const restartInPlace: RestartInPlace = () => leavePage(reloadIfReachable);
