import { useEffect, useRef } from 'react';
import { useRequest } from '@/components/hooks/request';
import { logger } from '@/core/logger';
import { type GroupReference, loadContentGroup } from './load';

export interface RefreshOptions {
  /** When it turns on, the group is loaded again; a failure keeps the old content. */
  refreshing?: boolean;
  onRefreshed?: () => void;
  /** Called once, when the first group has arrived. */
  onReady?: () => void;
}

/** Loads a content group. Its `version` grows with every reply, so that the content can be mounted anew. */
export function useContentGroup(reference: GroupReference | undefined, options: RefreshOptions) {
  const latest = useRef(options);
  latest.current = options;
  const versions = useRef(0);
  const isAnnounced = useRef(false);

  const request = useRequest(
    async (scope) => {
      try {
        return { contentGroup: await loadContentGroup(reference ?? '', scope), version: ++versions.current };
      } catch (failure) {
        const endpoint = typeof reference === 'number' ? 'fetchContentGroup' : 'fetchContentGroupByCode';
        if (failure) logger.warn(`${endpoint} error: `, failure);
        throw failure;
      }
    },
    {
      query: reference,
      ready: reference !== undefined,
      onData() {
        if (!isAnnounced.current) latest.current.onReady?.();
        isAnnounced.current = true;
      },
    },
  );

  const { revalidate } = request;
  useEffect(() => {
    if (options.refreshing) void revalidate().then(() => latest.current.onRefreshed?.());
  }, [options.refreshing, revalidate]);
  return request;
}
