import { useCallback, useEffect, useRef, useState } from 'react';
import type { Department } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

const NONE: Department[] = [];

const load = () => CacheChecksumService.refresh('departmentsValue');
const isForeign = () => CacheChecksumService.isForeign('departments');

/** The departments of a channel with their categories; none while the store holds those of another channel. */
export function useDepartments(channel: string) {
  const stored = useAppSelector(({ department }) => department.departments);
  const departments = isForeign() ? NONE : stored;
  const [request, setRequest] = useState<{ isLoading: boolean; failure?: unknown }>({ isLoading: true });
  const latest = useRef<Promise<unknown>>(undefined);
  const follow = useCallback((answer: Promise<unknown>) => {
    latest.current = answer;
    const end = (failure?: unknown) => latest.current === answer && setRequest({ isLoading: false, failure });
    setRequest({ isLoading: true });
    answer.then(() => end(), end);
  }, []);
  const refresh = useCallback(() => follow(load()), [follow]);

  const isMissing = !departments.length;
  const askedFor = useRef<string>(undefined);
  useEffect(() => {
    if (isMissing) follow(CacheChecksumService.join('departments'));
    else if (askedFor.current !== channel) refresh();
    askedFor.current = channel;
  }, [follow, refresh, channel, isMissing]);
  return { departments, ...request, refresh };
}
