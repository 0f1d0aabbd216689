import { reloadAppAsync } from 'expo';
import { waitForForeground } from '../app-state/wait-for-foreground';
import { storage } from '../storage';
import { runRestartTasks } from './tasks';
import type { Restart, RestartInPlace, SavedBackStack } from './types';

export { beforeRestart } from './tasks';

const STORAGE_KEY = 'restart.places';
let getBackStackUrls = (): string[] => [];

export const savedBackStack: SavedBackStack = {
  setUrlSource(getter) {
    getBackStackUrls = getter;
  },
  async take() {
    const storedUrls = await storage.values.get(STORAGE_KEY).catch(() => null);
    if (!storedUrls) return [];
    await storage.values.remove(STORAGE_KEY).catch(() => {});
    return storedUrls.split('\n');
  },
};

export const restart: Restart = async () => {
  await runRestartTasks();
  await reloadAppAsync();
};

export const restartInPlace: RestartInPlace = async (link) => {
  // Android can restart the app only while its activity is in the foreground. During launch, the activity may
  // not exist yet, so wait for it.
  await waitForForeground();
  await storage.values.set(STORAGE_KEY, link ?? getBackStackUrls().join('\n')).catch(() => {});
  try {
    await restart();
  } catch (error) {
    // Remove the saved URLs. Otherwise, the next launch would open them instead of the link that launched the
    // app.
    await storage.values.remove(STORAGE_KEY).catch(() => {});
    throw error;
  }
};
