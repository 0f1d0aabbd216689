import { useEffect, useState } from 'react';
import { cancelRequest } from './cancel-request';

/**
 * The requests of one mounted screen, or of one run of a service. It cancels only what it started, and the
 * replies that come after it closed, or after a newer reading of the same kind, end as cancelled.
 */
export interface RequestScope {
  /** Cancels the scope's requests of the named endpoints; all of them without names. */
  cancel(names?: readonly string[]): void;
  close(): void;
  closed(): boolean;
  /** The key under which a request of this scope is registered. */
  key(name: string): string;
}

let scopes = 0;

export function newRequestScope(): RequestScope & { open(): void } {
  const number = ++scopes;
  const names = new Set<string>();
  let closed = false;
  const keyOf = (name: string) => `${name}#${number}`;
  const cancel = (which: readonly string[] = [...names]) => cancelRequest.cancel(which.map(keyOf));
  return {
    cancel,
    close() {
      closed = true;
      cancel();
    },
    closed: () => closed,
    key(name) {
      names.add(name);
      return keyOf(name);
    },
    open() {
      closed = false;
    },
  };
}

/** The scope of a mounted component; it closes when the component is removed. */
export function useRequestScope(): RequestScope {
  const [scope] = useState(newRequestScope);
  useEffect(() => {
    // Strict mode runs effects twice.
    scope.open();
    return scope.close;
  }, [scope]);
  return scope;
}
