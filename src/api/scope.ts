import { useEffect, useState } from 'react';
import { cancelRequest } from './cancel-request';
import { withTimeout } from './with-timeout';

/**
 * Groups the requests of a mounted screen or of a service, so that they can be cancelled together. A response
 * counts as cancelled if it arrives after the scope has closed, or after a newer read of the same endpoint.
 */
export interface RequestScope {
  /** Cancels the scope's requests to the named endpoints, or all of its requests if `names` is missing. */
  cancel(names?: readonly string[]): void;
  close(): void;
  isClosed(): boolean;
  /** Calls the listener when the scope closes. Returns a function that unsubscribes the listener. */
  onClose(listener: () => void): () => void;
  /** Applies the scope's timeout and `holdResponsesUntil` to a response. */
  awaitResponse<Result>(response: Promise<Result>): Promise<Result>;
  /** Returns the cancel key for this scope's requests to the named endpoint. */
  createCancelKey(name: string): string;
}

interface RequestScopeOptions {
  /** The timeout of each request, in milliseconds. */
  timeout?: number;
  /** Delays all responses until this promise settles, so that requests can start while a check is running. */
  holdResponsesUntil?: Promise<unknown>;
}

let scopeCount = 0;

export function newRequestScope({
  timeout,
  holdResponsesUntil,
}: RequestScopeOptions = {}): RequestScope & { open(): void } {
  const scopeNumber = ++scopeCount;
  const names = new Set<string>();
  const closeListeners = new Set<() => void>();
  let isClosed = false;
  const getCancelKey = (name: string) => `${name}#${scopeNumber}`;
  const cancel = (endpointNames: readonly string[] = [...names]) =>
    cancelRequest.cancel(endpointNames.map(getCancelKey));
  return {
    cancel,
    close() {
      isClosed = true;
      cancel();
      for (const listener of [...closeListeners]) listener();
    },
    isClosed: () => isClosed,
    onClose(listener) {
      closeListeners.add(listener);
      return () => closeListeners.delete(listener);
    },
    async awaitResponse(response) {
      try {
        return await (timeout ? withTimeout(timeout, response) : response);
      } finally {
        await holdResponsesUntil;
      }
    },
    createCancelKey(name) {
      names.add(name);
      return getCancelKey(name);
    },
    open() {
      isClosed = false;
    },
  };
}

/** Returns a request scope that closes when the component unmounts. */
export function useRequestScope(): RequestScope {
  const [scope] = useState(newRequestScope);
  useEffect(() => {
    // In strict mode, React runs this effect twice and closes the scope in between, so open it again.
    scope.open();
    return scope.close;
  }, [scope]);
  return scope;
}
