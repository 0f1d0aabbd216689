import type { ReactNode } from 'react';

interface Portal {
  id: string;
  hostName: string;
  content: ReactNode;
}

interface Host {
  id: string;
  name: string;
}

/** The name of the default host, which is above the screens. */
export const DEFAULT_HOST_NAME = 'screens';

let portals: readonly Portal[] = [];
let hosts: readonly Host[] = [];
const listeners = new Set<() => void>();

function notifyListeners() {
  for (const listener of [...listeners]) listener();
}

export function subscribeToPortals(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export const getPortals = () => portals;

export function setPortal(portal: Portal) {
  const isRegistered = portals.some(({ id }) => id === portal.id);
  portals = isRegistered
    ? portals.map((other) => (other.id === portal.id ? portal : other))
    : [...portals, portal];
  notifyListeners();
}

export function removePortal(id: string) {
  portals = portals.filter((portal) => portal.id !== id);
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
 * Returns whether this host renders the portals. If several hosts share a name, only the newest host renders
 * them, because it belongs to the top layer.
 */
export const isTopHost = ({ id, name }: Host) => hosts.findLast((host) => host.name === name)?.id === id;
