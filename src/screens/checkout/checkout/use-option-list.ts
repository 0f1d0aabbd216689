import { useLayoutEffect } from 'react';
import type { RequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';

export interface RetryableFailure {
  failure: unknown;
  onRetry: () => void;
}

/**
 * Combines the failures of all lists in a card. The card shows the first failure, and `onRetry` reloads every
 * failed list.
 */
export function combineFailures(...failures: (RetryableFailure | undefined)[]): RetryableFailure | undefined {
  const firstFailure = failures.find(Boolean);
  return (
    firstFailure && { failure: firstFailure.failure, onRetry: () => failures.map((item) => item?.onRetry()) }
  );
}

interface OptionListOptions {
  enabled: boolean;
  /** When this changes, the list is cleared and reloaded. */
  query: unknown;
  /** When this changes, the list is refreshed and stays visible in the meantime. */
  version?: unknown;
}

/** Loads a list of options for the shipment, such as its couriers or delivery dates. */
export function useOptionList<Item>(
  load: (scope: RequestScope) => Promise<Item[] | null | undefined>,
  { enabled, query, version }: OptionListOptions,
) {
  const request = useRequest(async (scope) => ({ items: (await load(scope)) ?? [], version }), {
    enabled,
    query,
    // Suppress the default alert, since the card shows the failure with a retry button.
    onRefreshFailure() {},
  });
  const { data, refresh } = request;
  const isOutdated = data !== undefined && data.version !== version;
  // Refresh in a layout effect. Otherwise, "Continue to Payment" would be enabled for a moment between the
  // cart update and the refresh, and a press on it could get lost.
  // biome-ignore lint/correctness/useExhaustiveDependencies: refresh for each new version
  useLayoutEffect(() => {
    if (isOutdated) void refresh();
  }, [isOutdated, version, refresh]);

  const hasFailed = request.status === 'failed' || (request.failure && !request.refreshing);
  const loadFailure: RetryableFailure | undefined = hasFailed
    ? { failure: request.failure, onRetry: refresh }
    : undefined;
  return {
    /** Undefined until the list has loaded. */
    items: data?.items,
    /** The items, or undefined if they belong to an earlier `version`. */
    currentItems: isOutdated ? undefined : data?.items,
    isLoading: enabled && (request.status === 'loading' || request.refreshing),
    loadFailure,
    reload: request.reload,
  };
}
