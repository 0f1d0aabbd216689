import { page } from './page.web';
import { finishTasks } from './tasks';
import type { Restart } from './types';

export { beforeRestart } from './tasks';

export const restart: Restart = async () => {
  await finishTasks();
  page.open('/');
};
