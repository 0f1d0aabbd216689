import { Fragment, useEffect, useId, useSyncExternalStore } from 'react';
import { addHost, allEntries, isTopHost, SCREENS, subscribe } from './portals';

/** Renders the portals of this name. Place it after the siblings that they should cover. */
export function PortalHost({ name = SCREENS }: { name?: string }) {
  const id = useId();
  useEffect(() => addHost({ id, name }), [id, name]);
  const isTop = useSyncExternalStore(subscribe, () => isTopHost({ id, name }));
  const entries = useSyncExternalStore(subscribe, allEntries);
  return isTop
    ? entries
        .filter(({ hostName }) => hostName === name)
        .map((entry) => <Fragment key={entry.id}>{entry.content}</Fragment>)
    : null;
}
