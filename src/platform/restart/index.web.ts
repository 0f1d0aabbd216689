import { page } from './page.web';
import { finishTasks } from './tasks';
import type { Places, Restart, RestartInPlace } from './types';

export { beforeRestart } from './tasks';

export const places: Places = { follow() {}, take: async () => [] };

async function leave(go: () => void | Promise<void>) {
  await finishTasks();
  // Without a connection the page could not be loaded, and what is open would be lost.
  if (navigator.onLine) await go();
}

export const restart: Restart = () => leave(() => page.open('/'));

/** A browser also takes a network that leads nowhere for a connection. */
async function reload() {
  const reply = await fetch(location.href, { cache: 'no-store' }).catch(() => null);
  if (reply && reply.status < 500) page.reload();
}

export const restartInPlace: RestartInPlace = () => leave(reload);
