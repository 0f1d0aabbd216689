import { Fragment, useEffect, useId, useSyncExternalStore } from 'react';
import { addHost, allEntries, isDrawing, SCREENS, subscribe } from './portals';

/** Stands behind what its portals are to lie above, in the same box. */
export function PortalHost({ name = SCREENS }: { name?: string }) {
  const id = useId();
  useEffect(() => addHost({ id, name }), [id, name]);
  const draws = useSyncExternalStore(subscribe, () => isDrawing({ id, name }));
  const entries = useSyncExternalStore(subscribe, allEntries);
  return draws
    ? entries
        .filter(({ hostName }) => hostName === name)
        .map((entry) => <Fragment key={entry.id}>{entry.content}</Fragment>)
    : null;
}
