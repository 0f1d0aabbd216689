import { useCallback, useEffect, useState } from 'react';
import { useAppSelector } from '@/core/store';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

/**
 * The departments with their categories, as last loaded. They are reloaded when `channel` changes, since each
 * channel has its own; without a channel they are loaded only when there are none.
 */
export function useDepartments(channel?: string | null) {
  const departments = useAppSelector(({ department }) => department.departments);
  const [request, setRequest] = useState<{ isLoading: boolean; failure?: unknown }>({ isLoading: false });
  const follow = useCallback((answer: Promise<unknown>) => {
    setRequest({ isLoading: true });
    answer.then(
      () => setRequest({ isLoading: false }),
      (failure) => setRequest({ isLoading: false, failure }),
    );
  }, []);
  const refresh = useCallback(() => follow(CacheChecksumService.refresh('departmentsValue')), [follow]);
  const isMissing = !departments.length;
  useEffect(() => {
    // The first screen can open while the start-up request for them is still running.
    const { loading, request: running } = CacheChecksumService.find('departments') ?? {};
    if (isMissing && loading && running) follow(running);
    else if (channel !== undefined || isMissing) refresh();
  }, [follow, refresh, channel, isMissing]);
  return { departments, ...request, refresh };
}
