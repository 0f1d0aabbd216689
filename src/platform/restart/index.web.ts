import { page } from './page.web';
import { finishTasks } from './tasks';
import type { Places, Restart, RestartInPlace } from './types';

export { beforeRestart } from './tasks';

export const places: Places = { follow() {}, take: async () => [] };

async function leave(go: () => void) {
  await finishTasks();
  // Without a connection the page could not be loaded, and what is open would be lost.
  if (navigator.onLine) go();
}

export const restart: Restart = () => leave(() => page.open('/'));

export const restartInPlace: RestartInPlace = () => leave(page.reload);
