import { useEffect, useState } from 'react';
import { cancelRequest } from './cancel-request';
import { inTime } from './in-time';

/**
 * The requests of one mounted screen or one run of a service. It cancels only its own requests. Replies that
 * arrive after it has closed, or after a newer read of the same endpoint, count as cancelled.
 */
export interface RequestScope {
  /** Cancels the scope's requests of the named endpoints; all of them without names. */
  cancel(names?: readonly string[]): void;
  close(): void;
  closed(): boolean;
  /** Calls the listener when the scope closes. Returns the unsubscribe function. */
  onClose(listener: () => void): () => void;
  /** Applies the scope's timeout and `until` to a reply. */
  deliver<Reply>(reply: Promise<Reply>): Promise<Reply>;
  /** The key under which a request of this scope is registered. */
  key(name: string): string;
}

interface Conditions {
  /** The timeout of each request, in milliseconds. */
  timeLimit?: number;
  /** Replies are held until this settles, so requests can start before it is known whether they are needed. */
  until?: Promise<unknown>;
}

let scopes = 0;

export function newRequestScope({ timeLimit, until }: Conditions = {}): RequestScope & { open(): void } {
  const number = ++scopes;
  const names = new Set<string>();
  const closeListeners = new Set<() => void>();
  let closed = false;
  const keyOf = (name: string) => `${name}#${number}`;
  const cancel = (which: readonly string[] = [...names]) => cancelRequest.cancel(which.map(keyOf));
  return {
    cancel,
    close() {
      closed = true;
      cancel();
      for (const listener of [...closeListeners]) listener();
    },
    closed: () => closed,
    onClose(listener) {
      closeListeners.add(listener);
      return () => closeListeners.delete(listener);
    },
    async deliver(reply) {
      try {
        return await (timeLimit ? inTime(timeLimit, reply) : reply);
      } finally {
        await until;
      }
    },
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
