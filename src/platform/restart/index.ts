import { reloadAppAsync } from 'expo';
import { storage } from '../storage';
import { finishTasks } from './tasks';
import type { Places, Restart } from './types';

export { beforeRestart } from './tasks';

const STORED = 'restart.places';
let getAddresses = (): string[] => [];

export const places: Places = {
  follow(getter) {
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

/** Restarts and returns to the present screen. */
export const restartInPlace: Restart = async () => {
  await storage.values.set(STORED, getAddresses().join('\n')).catch(() => {});
  await restart();
};
