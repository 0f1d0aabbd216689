import { Fragment, useEffect, useId, useSyncExternalStore } from 'react';
import { addHost, DEFAULT_HOST_NAME, getPortals, isTopHost, subscribeToPortals } from './portals';

/** Renders the portals for this host name. Place it after the siblings that the portals should cover. */
export function PortalHost({ name = DEFAULT_HOST_NAME }: { name?: string }) {
  const id = useId();
  useEffect(() => addHost({ id, name }), [id, name]);
  const isTop = useSyncExternalStore(subscribeToPortals, () => isTopHost({ id, name }));
  const portals = useSyncExternalStore(subscribeToPortals, getPortals);
  return isTop
    ? portals
        .filter(({ hostName }) => hostName === name)
        .map((portal) => <Fragment key={portal.id}>{portal.content}</Fragment>)
    : null;
}
