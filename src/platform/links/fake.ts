import type { Links, MapPlace } from './types';

const listeners = new Set<(url: string) => void>();

const initialState = () => ({
  /** The URLs and places opened, in order; "settings" for the system's settings. */
  opened: [] as (string | MapPlace)[],
  /** Schemes that nothing on this phone opens. */
  missing: [] as string[],
  initial: null as string | null,
});

export const linksFake = {
  ...initialState(),
  receive(url: string) {
    for (const listener of [...listeners]) listener(url);
  },
  reset() {
    Object.assign(linksFake, initialState());
    listeners.clear();
  },
};

const isKnown = (url: string) => !linksFake.missing.includes(url.split(':')[0]!);

function open(target: string | MapPlace) {
  linksFake.opened.push(target);
  return true;
}

export const links: Links = {
  canOpen: async (url) => isKnown(url),
  open: async (url) => isKnown(url) && open(url),
  openMap: async (place) => open(place),
  openSettings: async () => open('settings'),
  initial: async () => linksFake.initial,
  onIncoming(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
