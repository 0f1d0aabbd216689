import type { Links, MapPlace } from './types';

const listeners = new Set<(url: string) => void>();

const createInitialState = () => ({
  /** The URLs and places that were opened, in order. "settings" stands for the system's settings. */
  openedTargets: [] as (string | MapPlace)[],
  /** URL schemes that no app on this phone can open. */
  unsupportedSchemes: [] as string[],
  initial: null as string | null,
});

export const linksFake = {
  ...createInitialState(),
  receive(url: string) {
    for (const listener of [...listeners]) listener(url);
  },
  reset() {
    Object.assign(linksFake, createInitialState());
    listeners.clear();
  },
};

const isSupported = (url: string) => !linksFake.unsupportedSchemes.includes(url.split(':')[0]!);

function recordOpenedTarget(target: string | MapPlace) {
  linksFake.openedTargets.push(target);
  return true;
}

export const links: Links = {
  canOpen: async (url) => isSupported(url),
  open: async (url) => isSupported(url) && recordOpenedTarget(url),
  openMap: async (place) => recordOpenedTarget(place),
  openSettings: async () => recordOpenedTarget('settings'),
  initial: async () => linksFake.initial,
  onIncoming(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
