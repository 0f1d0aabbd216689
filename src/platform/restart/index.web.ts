import { page } from './page.web';
import { finishTasks } from './tasks';
import type { Restart } from './types';

export { beforeRestart } from './tasks';

export const restart: Restart = async () => {
  await finishTasks();
  // Without a connection the page could not be loaded, and what is open would be lost.
  if (navigator.onLine) page.open('/');
};
