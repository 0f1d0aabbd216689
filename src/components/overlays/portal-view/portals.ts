import type { ReactNode } from 'react';

interface Entry {
  id: string;
  hostName: string;
  content: ReactNode;
}

interface Host {
  id: string;
  name: string;
}

/** The name of the default host, which is above the screens. */
export const DEFAULT_HOST = 'screens';

let entries: readonly Entry[] = [];
let hosts: readonly Host[] = [];
const listeners = new Set<() => void>();

function notifyListeners() {
  for (const listener of [...listeners]) listener();
}

export function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export const getEntries = () => entries;

export function setEntry(entry: Entry) {
  const exists = entries.some(({ id }) => id === entry.id);
  entries = exists ? entries.map((other) => (other.id === entry.id ? entry : other)) : [...entries, entry];
  notifyListeners();
}

export function removeEntry(id: string) {
  entries = entries.filter((entry) => entry.id !== id);
  notifyListeners();
}

export function addHost(host: Host) {
  hosts = [...hosts, host];
  notifyListeners();
  return () => {
    hosts = hosts.filter((other) => other !== host);
    notifyListeners();
  };
}

/**
 * Returns whether this host renders the portals. If several hosts share a name, only the newest one does,
 * because it belongs to the top layer.
 */
export const isTopHost = ({ id, name }: Host) => hosts.findLast((host) => host.name === name)?.id === id;
