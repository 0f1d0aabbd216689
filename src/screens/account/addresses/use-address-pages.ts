import { useEffect, useLayoutEffect, useState } from 'react';
import { fetchDeliveryAddresses } from '@/api/endpoints/addresses';
import { usePagedList } from '@/components/lists/paged-list';
import { updateDeliveryAddressesAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';

/**
 * Loads all address pages into the Redux store, because checkout needs every address. Keeps the previously
 * stored addresses until the last page has loaded, and then removes those that the server no longer returns.
 */
export function useAddressPages() {
  const [isPullRefreshing, setPullRefreshing] = useState(false);
  const list = usePagedList('deliveryAddresses', (scope) => fetchDeliveryAddresses({}, scope), {
    onFailure: (failure) => isPullRefreshing && alertErrorMessage(failure),
  });
  const { items, status, hasMore, refreshing, loadingMore, moreFailed, loadMore, refresh } = list;
  if (isPullRefreshing && !refreshing) setPullRefreshing(false);

  const isLoaded = status === 'ready' || status === 'empty';
  // Use a layout effect to replace the addresses from the previous visit before the screen is painted.
  useLayoutEffect(() => {
    if (!isLoaded) return;
    const storedAddresses = hasMore ? stateStore.getState().userProfile.deliveryAddresses : [];
    const addressesOnLaterPages = storedAddresses.filter(
      ({ id }) => !items.some((address) => address.id === id),
    );
    stateStore.dispatch(updateDeliveryAddressesAction([...items, ...addressesOnLaterPages]));
  }, [isLoaded, items, hasMore]);

  useEffect(() => {
    if (hasMore && !refreshing && !loadingMore && !moreFailed) loadMore();
  }, [hasMore, refreshing, loadingMore, moreFailed, loadMore]);

  return {
    list,
    isLoaded,
    refreshing: isPullRefreshing,
    onRefresh({ silent = false } = {}) {
      setPullRefreshing(!silent);
      refresh();
    },
  };
}
