import type { BeforeRestart } from './types';

const tasks: (() => Promise<void>)[] = [];

export const beforeRestart: BeforeRestart = (task) => {
  tasks.push(task);
};

export async function runRestartTasks() {
  const allSettled = Promise.allSettled(tasks.map(async (task) => task()));
  await Promise.race([allSettled, new Promise((resolve) => setTimeout(resolve, 2000))]);
}
