import type { ReactNode } from 'react';
import { createSignal } from '@/platform/signal';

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
const changeSignal = createSignal();

export const subscribeToPortals = changeSignal.subscribe;

export const getPortals = () => portals;

export function setPortal(portal: Portal) {
  const isRegistered = portals.some(({ id }) => id === portal.id);
  portals = isRegistered
    ? portals.map((other) => (other.id === portal.id ? portal : other))
    : [...portals, portal];
  changeSignal.notify();
}

export function removePortal(id: string) {
  portals = portals.filter((portal) => portal.id !== id);
  changeSignal.notify();
}

export function addHost(host: Host) {
  hosts = [...hosts, host];
  changeSignal.notify();
  return () => {
    hosts = hosts.filter((other) => other !== host);
    changeSignal.notify();
  };
}

/**
 * Returns whether this host renders the portals. If several hosts share a name, only the newest host renders
 * them, because it belongs to the top layer.
 */
export const isTopHost = ({ id, name }: Host) => hosts.findLast((host) => host.name === name)?.id === id;
