import { useCallback, useEffect, useRef, useState } from 'react';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import type { Department } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

const NO_DEPARTMENTS: Department[] = [];

const refreshDepartments = () => CacheChecksumService.refresh('departmentsValue');
const areDepartmentsStale = () => CacheChecksumService.isStale('departments');

/**
 * Returns a commerce channel's departments with their categories. The list is empty while the Redux store
 * still contains another channel's departments.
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
    const finishRequest = (failure?: unknown) => {
      if (latestRequestRef.current === request) setRequestState({ isLoading: false, failure });
      return failure;
    };
    setRequestState({ isLoading: true });
    return request.then(() => finishRequest(), finishRequest);
  }, []);
  /** Resolves to the failure if the request fails. */
  const refresh = useCallback(() => trackRequest(refreshDepartments()), [trackRequest]);

  const areDepartmentsMissing = !departments.length;
  const requestedChannelRef = useRef<string>(undefined);
  useEffect(() => {
    if (areDepartmentsMissing) void trackRequest(CacheChecksumService.ensureLoaded('departments'));
    else if (requestedChannelRef.current !== channel) void refresh();
    requestedChannelRef.current = channel;
  }, [trackRequest, refresh, channel, areDepartmentsMissing]);
  // Leave `isLoading` unchanged. While it is true, the shop page replaces its products with placeholders.
  useOnNewDay(() =>
    refreshDepartments().then(
      () => true,
      () => false,
    ),
  );
  return { departments, ...requestState, refresh };
}
