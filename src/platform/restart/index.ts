import { reloadAppAsync } from 'expo';
import { waitForForeground } from '../app-state/wait-for-foreground';
import { storage } from '../storage';
import { finishTasks } from './tasks';
import type { Restart, RestartInPlace, SavedBackStack } from './types';

export { beforeRestart } from './tasks';

const STORED = 'restart.places';
let getAddresses = (): string[] => [];

export const savedBackStack: SavedBackStack = {
  setUrlSource(getter) {
    getAddresses = getter;
  },
  async take() {
    const stored = await storage.values.get(STORED).catch(() => null);
    if (!stored) return [];
    await storage.values.remove(STORED).catch(() => {});
    return stored.split('\n');
  },
};

export const restart: Restart = async () => {
  await finishTasks();
  await reloadAppAsync();
};

export const restartInPlace: RestartInPlace = async (link) => {
  // Android restarts only what is in front, which an application that is just opening may not be yet.
  await waitForForeground();
  await storage.values.set(STORED, link ?? getAddresses().join('\n')).catch(() => {});
  try {
    await restart();
  } catch (failure) {
    // It would open at the next start, in place of that one's own link.
    await storage.values.remove(STORED).catch(() => {});
    throw failure;
  }
};
