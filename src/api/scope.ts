import { useEffect, useState } from 'react';
import { cancelRequest } from './cancel-request';
import { inTime } from './in-time';

/**
 * The requests of one mounted screen, or of one run of a service. It cancels only what it started, and the
 * replies that come after it closed, or after a newer reading of the same kind, end as cancelled.
 */
export interface RequestScope {
  /** Cancels the scope's requests of the named endpoints; all of them without names. */
  cancel(names?: readonly string[]): void;
  close(): void;
  closed(): boolean;
  /** Calls the listener when the scope closes. Returns the unsubscribe function. */
  onClose(listener: () => void): () => void;
  /** Hands on a reply, or the failure, under the conditions of the scope. */
  deliver<Reply>(reply: Promise<Reply>): Promise<Reply>;
  /** The key under which a request of this scope is registered. */
  key(name: string): string;
  /** Replies are kept for some seconds, for the first caller who makes the same request. */
  ahead?: boolean;
}

interface Conditions {
  /** How many milliseconds each request has before it counts as not answered. */
  timeLimit?: number;
  /** Replies wait for it, so that requests can go out before it is known whether they count. */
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

/** For what the next screen is going to ask, so that the answers are there when it is. */
export const newAheadScope = (): RequestScope => ({ ...newRequestScope(), ahead: true });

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
