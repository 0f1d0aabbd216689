import { useEffect } from 'react';
import type { RequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';

export interface OptionFailure {
  failure: unknown;
  onRetry: () => void;
}

/** For lists that share a card: one message, and one retry for all that have failed. */
export function firstFailure(...lists: (OptionFailure | undefined)[]): OptionFailure | undefined {
  const first = lists.find(Boolean);
  return first && { failure: first.failure, onRetry: () => lists.map((failed) => failed?.onRetry()) };
}

interface Conditions {
  ready: boolean;
  /** The list is emptied and loaded again when this changes. */
  query: unknown;
  /** The list is loaded again when this changes, and stays in view meanwhile. */
  version?: unknown;
}

/** One list of what a shipment may be given. */
export function useOptionList<Item>(
  load: (scope: RequestScope) => Promise<Item[] | null | undefined>,
  { ready: enabled, query, version }: Conditions,
) {
  const request = useRequest(async (scope) => ({ items: (await load(scope)) ?? [], version }), {
    enabled,
    query,
    // The card shows the failure with a retry, which an alert cannot offer.
    onRefreshFailure() {},
  });
  const { data, refresh } = request;
  const isOutdated = data !== undefined && data.version !== version;
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new version is a reason, also after a failure
  useEffect(() => {
    if (isOutdated) void refresh();
  }, [isOutdated, version, refresh]);

  const hasFailed = request.status === 'failed' || (request.failure && !request.refreshing);
  const failed: OptionFailure | undefined = hasFailed
    ? { failure: request.failure, onRetry: refresh }
    : undefined;
  return {
    /** Absent until loaded. */
    items: data?.items,
    /** The items, if they answer the cart as it is now. */
    current: isOutdated ? undefined : data?.items,
    isLoading: enabled && (request.status === 'loading' || request.refreshing),
    failed,
  };
}
