import { useCallback, useEffect, useRef, useState } from 'react';
import type { Department } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

const NO_DEPARTMENTS: Department[] = [];

const refreshDepartments = () => CacheChecksumService.refresh('departmentsValue');
const areDepartmentsStale = () => CacheChecksumService.isStale('departments');

/**
 * Returns the departments of a channel with their categories. The list is empty while the store still has the
 * departments of another channel.
 */
export function useDepartments(channel: string) {
  const storedDepartments = useAppSelector(({ department }) => department.departments);
  const departments = areDepartmentsStale() ? NO_DEPARTMENTS : storedDepartments;
  const [requestState, setRequestState] = useState<{ isLoading: boolean; failure?: unknown }>({
    isLoading: true,
  });
  const latestRequestRef = useRef<Promise<unknown>>(undefined);
  const trackRequest = useCallback((request: Promise<unknown>) => {
    latestRequestRef.current = request;
    const finish = (failure?: unknown) =>
      latestRequestRef.current === request && setRequestState({ isLoading: false, failure });
    setRequestState({ isLoading: true });
    request.then(() => finish(), finish);
  }, []);
  const refresh = useCallback(() => trackRequest(refreshDepartments()), [trackRequest]);

  const isMissing = !departments.length;
  const requestedChannelRef = useRef<string>(undefined);
  useEffect(() => {
    if (isMissing) trackRequest(CacheChecksumService.ensureLoaded('departments'));
    else if (requestedChannelRef.current !== channel) refresh();
    requestedChannelRef.current = channel;
  }, [trackRequest, refresh, channel, isMissing]);
  return { departments, ...requestState, refresh };
}
