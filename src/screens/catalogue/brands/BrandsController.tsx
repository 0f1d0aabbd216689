/*
 * Fetches the brands page by page and translates the state of the paged list into props for the
 * view. The view gets a loading status until no page is left or a page fails. Pressing a brand
 * opens its products within the current department.
 */
import { useEffect } from 'react';
import { fetchBrands } from '@/api/endpoints/taxonomy';
import { usePagedList } from '@/components/lists/paged-list';
import { useNavigator } from '@/core/navigator';
import type { SystemSetting } from '@/core/records';
import { BrandsView } from './BrandsView';

interface BrandsControllerProps {
  departmentCode: string;
  shopCode: string;
  settings: SystemSetting[];
}

/** Loads all pages before showing the list, because later pages can add brands to any section. */
export function BrandsController({ departmentCode, shopCode, settings }: BrandsControllerProps) {
  const navigator = useNavigator();
  const filters = { departmentCode, shopCode };
  const list = usePagedList('brands', (scope) => fetchBrands({ filters, settings }, scope), {
    query: filters,
  });
  const { status, hasMore, loadingMore, moreFailed, loadMore, refresh, failure } = list;
  // A failed page makes this false, which ends the automatic requests and shows the brands loaded
  // so far. If the third page fails, the first two are listed.
  const hasPagesToLoad = status === 'ready' && hasMore && !moreFailed;
  // Runs again when `loadingMore` returns to false, which requests the following page.
  useEffect(() => {
    if (hasPagesToLoad && !loadingMore) loadMore();
  }, [hasPagesToLoad, loadingMore, loadMore]);

  return (
    <BrandsView
      {...(status === 'ready' && !hasPagesToLoad
        ? { status, list }
        : status === 'failed'
          ? { status, failure, onRetry: refresh }
          : { status: status === 'empty' ? 'empty' : 'loading' })}
      onBrandPress={({ code, name }) =>
        navigator.navigate('Products', {
          title: name ?? '',
          filters: { brandCode: code, departmentCode },
        })
      }
    />
  );
}
