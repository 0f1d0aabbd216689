import { useEffect, useState } from 'react';
import { createSignal } from '@/platform/signal';
import { cancelRequest } from './cancel-request';
import { withTimeout } from './with-timeout';

/**
 * Groups the requests of a screen or a service, so that they can be cancelled together. Closing the scope
 * cancels all its requests. A new GET request also cancels the scope's previous GET request to the same
 * endpoint.
 */
export interface RequestScope {
  /** Cancels the scope's requests to these endpoints, or all its requests if `endpointNames` is missing. */
  cancel(endpointNames?: readonly string[]): void;
  close(): void;
  isClosed(): boolean;
  /** Calls the listener when the scope closes. Returns the unsubscribe function. */
  onClose(listener: () => void): () => void;
  /** Waits for a response. Applies the scope's `timeout` and `holdResponsesUntil` options. */
  awaitResponse<Result>(response: Promise<Result>): Promise<Result>;
  /** Returns the cancel key for this scope's requests to the named endpoint. */
  createCancelKey(name: string): string;
}

interface RequestScopeOptions {
  /** Timeout for each request, in milliseconds. */
  timeout?: number;
  /**
   * Delays all responses until this promise settles. On launch, this lets requests start while the app is
   * still checking whether the shop is open.
   */
  holdResponsesUntil?: Promise<unknown>;
}

let scopeCount = 0;

export function newRequestScope({
  timeout,
  holdResponsesUntil,
}: RequestScopeOptions = {}): RequestScope & { open(): void } {
  const scopeNumber = ++scopeCount;
  const usedEndpointNames = new Set<string>();
  const closeSignal = createSignal();
  let isClosed = false;
  const getCancelKey = (name: string) => `${name}#${scopeNumber}`;
  const cancel = (endpointNames: readonly string[] = [...usedEndpointNames]) =>
    cancelRequest.cancel(endpointNames.map(getCancelKey));
  return {
    cancel,
    close() {
      isClosed = true;
      cancel();
      closeSignal.notify();
    },
    isClosed: () => isClosed,
    onClose: closeSignal.subscribe,
    async awaitResponse(response) {
      try {
        return await (timeout ? withTimeout(timeout, response) : response);
      } finally {
        await holdResponsesUntil;
      }
    },
    createCancelKey(name) {
      usedEndpointNames.add(name);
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
    // Reopen the scope, because in strict mode React runs this effect twice and closes the scope in between.
    scope.open();
    return scope.close;
  }, [scope]);
  return scope;
}
