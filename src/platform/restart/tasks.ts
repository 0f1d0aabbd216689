import type { BeforeRestart } from './types';

const tasks: (() => Promise<void>)[] = [];

export const beforeRestart: BeforeRestart = (task) => {
  tasks.push(task);
};

export async function finishTasks() {
  const done = Promise.allSettled(tasks.map(async (task) => task()));
  await Promise.race([done, new Promise((resolve) => setTimeout(resolve, 2000))]);
}
