import { reloadAppAsync } from 'expo';
import { appState } from '../app-state';
import { storage } from '../storage';
import { finishTasks } from './tasks';
import type { Places, Restart, RestartInPlace } from './types';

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

/** Android restarts only what is in front, which an application that is just opening may not be yet. */
const inFront = () =>
  new Promise<void>((resolve) => {
    if (appState.current() === 'active') return resolve();
    const end = appState.onChange((state) => {
      if (state !== 'active') return;
      end();
      resolve();
    });
  });

export const restartInPlace: RestartInPlace = async (link) => {
  await inFront();
  await storage.values.set(STORED, link ?? getAddresses().join('\n')).catch(() => {});
  try {
    await restart();
  } catch (failure) {
    // It would open at the next start, in place of that one's own link.
    await storage.values.remove(STORED).catch(() => {});
    throw failure;
  }
};
