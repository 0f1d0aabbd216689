import { Fragment, useEffect, useId, useSyncExternalStore } from 'react';
import { addHost, DEFAULT_HOST, getEntries, isTopHost, subscribe } from './portals';

/** Renders the portals with this host name. Place it after the siblings that the portals should cover. */
export function PortalHost({ name = DEFAULT_HOST }: { name?: string }) {
  const id = useId();
  useEffect(() => addHost({ id, name }), [id, name]);
  const isTop = useSyncExternalStore(subscribe, () => isTopHost({ id, name }));
  const entries = useSyncExternalStore(subscribe, getEntries);
  return isTop
    ? entries
        .filter(({ hostName }) => hostName === name)
        .map((entry) => <Fragment key={entry.id}>{entry.content}</Fragment>)
    : null;
}
