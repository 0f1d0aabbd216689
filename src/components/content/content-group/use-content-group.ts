import { useEffect, useRef } from 'react';
import { useRequest } from '@/components/hooks/request';
import { logger } from '@/core/logger';
import { type GroupReference, groupAhead, loadContentGroup } from './load';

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
  const isAnnounced = useRef(false);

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
      prefetchKey: groupAhead(reference),
      onData() {
        if (!isAnnounced.current) latest.current.onReady?.();
        isAnnounced.current = true;
      },
    },
  );

  const { data: contentGroup, revalidate } = request;
  const latestGroup = useRef(contentGroup);
  const version = useRef(0);
  if (latestGroup.current !== contentGroup) version.current += 1;
  latestGroup.current = contentGroup;

  useEffect(() => {
    if (options.refreshing) void revalidate().then(() => latest.current.onRefreshed?.());
  }, [options.refreshing, revalidate]);
  return { ...request, version: version.current };
}
