import { useEffect, useRef, useState } from 'react';
import { useRequest } from '@/components/hooks/request';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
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

/**
 * Loads a content group. On a new day, silently reloads it. `version` increases with every refresh. Use it as a
 * key to remount the content, so that nested groups and widgets reload too.
 */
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

  const { revalidate } = request;
  useOnNewDay(revalidate);

  const [version, setVersion] = useState(0);
  useEffect(() => {
    if (!options.refreshing) return;
    void revalidate().then((result) => {
      if (result !== false) setVersion((previousVersion) => previousVersion + 1);
      optionsRef.current.onRefreshed?.();
    });
  }, [options.refreshing, revalidate]);
  return { ...request, version };
}
