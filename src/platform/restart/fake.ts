import type { BeforeRestart, Restart, RestartInPlace, SavedBackStack } from './types';

let tasks: (() => Promise<void>)[] = [];

export const restartFake = {
  /** How many times the app has restarted. */
  count: 0,
  reset() {
    restartFake.count = 0;
    tasks = [];
  },
};

export const beforeRestart: BeforeRestart = (task) => {
  tasks.push(task);
};

export const restart: Restart = async () => {
  await Promise.allSettled(tasks.map((task) => task()));
  restartFake.count += 1;
};

export const restartInPlace: RestartInPlace = () => restart();
export const savedBackStack: SavedBackStack = { setUrlSource() {}, take: async () => [] };
