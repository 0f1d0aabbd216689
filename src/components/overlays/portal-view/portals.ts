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

/** The default host, above the screens. */
export const SCREENS = 'screens';

let entries: readonly Entry[] = [];
let hosts: readonly Host[] = [];
const listeners = new Set<() => void>();

function changed() {
  for (const listener of [...listeners]) listener();
}

export function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export const allEntries = () => entries;

export function putEntry(entry: Entry) {
  const isKnown = entries.some(({ id }) => id === entry.id);
  entries = isKnown ? entries.map((one) => (one.id === entry.id ? entry : one)) : [...entries, entry];
  changed();
}

export function removeEntry(id: string) {
  entries = entries.filter((entry) => entry.id !== id);
  changed();
}

export function addHost(host: Host) {
  hosts = [...hosts, host];
  changed();
  return () => {
    hosts = hosts.filter((other) => other !== host);
    changed();
  };
}

/** Of several hosts with one name the latest renders, since it belongs to the uppermost layer. */
export const isTopHost = ({ id, name }: Host) => hosts.findLast((host) => host.name === name)?.id === id;
