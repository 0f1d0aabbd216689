import { useEffect, useRef } from 'react';
import { useRequest } from '@/components/hooks/request';
import { logger } from '@/core/logger';
import { useLatest } from '@/platform/use-latest';
import { type GroupReference, getGroupPrefetchKey, loadContentGroup } from './load-content-group';

export interface RefreshOptions {
  /** Refreshes the group when this becomes true. If the refresh fails, the current content stays. */
  refreshing?: boolean;
  onRefreshed?: () => void;
  /** Called once, after the group has loaded for the first time. */
  onReady?: () => void;
}

/** Loads a content group. `version` increases with every response. Use it as a key to remount the content. */
export function useContentGroup(reference: GroupReference | undefined, options: RefreshOptions) {
  const optionsRef = useLatest(options);
  const hasCalledOnReadyRef = useRef(false);

  const request = useRequest(
    async (scope) => {
      try {
        return await loadContentGroup(reference ?? '', scope);
      } catch (failure) {
        const endpoint = typeof reference === 'number' ? 'fetchContentGroup' : 'fetchContentGroupByCode';
        if (failure) logger.warn(`${endpoint} error: `, failure);
        throw failure;
      }
    },
    {
      query: reference,
      enabled: reference !== undefined,
      prefetchKey: getGroupPrefetchKey(reference),
      onData() {
        if (!hasCalledOnReadyRef.current) optionsRef.current.onReady?.();
        hasCalledOnReadyRef.current = true;
      },
    },
  );

  const { data: contentGroup, revalidate } = request;
  const previousGroupRef = useRef(contentGroup);
  const versionRef = useRef(0);
  if (previousGroupRef.current !== contentGroup) versionRef.current += 1;
  previousGroupRef.current = contentGroup;

  useEffect(() => {
    if (options.refreshing) void revalidate().then(() => optionsRef.current.onRefreshed?.());
  }, [options.refreshing, revalidate]);
  return { ...request, version: versionRef.current };
}
