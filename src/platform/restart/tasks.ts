import type { BeforeRestart } from './types';

const restartTasks: (() => Promise<void>)[] = [];

export const beforeRestart: BeforeRestart = (task) => {
  restartTasks.push(task);
};

export async function runRestartTasks() {
  const tasksPromise = Promise.allSettled(restartTasks.map(async (task) => task()));
  await Promise.race([tasksPromise, new Promise((resolve) => setTimeout(resolve, 2000))]);
}
