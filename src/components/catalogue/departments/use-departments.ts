import { useCallback, useEffect, useState } from 'react';
import { useAppSelector } from '@/core/store';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

/**
 * The departments with their categories, as last loaded. They are loaded anew for every `channel`, since each
 * sells others; without one only when there are none.
 */
export function useDepartments(channel?: string | null) {
  const departments = useAppSelector(({ department }) => department.departments);
  const [request, setRequest] = useState<{ isLoading: boolean; failure?: unknown }>({ isLoading: false });
  const refresh = useCallback(() => {
    setRequest({ isLoading: true });
    CacheChecksumService.refresh('departmentsValue').then(
      () => setRequest({ isLoading: false }),
      (failure) => setRequest({ isLoading: false, failure }),
    );
  }, []);
  const isMissing = !departments.length;
  useEffect(() => {
    if (channel !== undefined || isMissing) refresh();
  }, [refresh, channel, isMissing]);
  return { departments, ...request, refresh };
}
