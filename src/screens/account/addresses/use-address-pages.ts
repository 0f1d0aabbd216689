import { useEffect, useLayoutEffect, useState } from 'react';
import { fetchDeliveryAddresses } from '@/api/endpoints/addresses';
import { usePagedList } from '@/components/lists/paged-list';
import { updateDeliveryAddressesAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';

/**
 * Loads the address book into the store, page by page to its end. Checkout needs all addresses there, so a stored
 * address is dropped only when the last page has come without it.
 */
export function useAddressPages() {
  const [isPulled, setPulled] = useState(false);
  const list = usePagedList('deliveryAddresses', (scope) => fetchDeliveryAddresses({}, scope), {
    onFailure: (failure) => isPulled && alertErrorMessage(failure),
  });
  const { items, status, hasMore, refreshing, loadingMore, moreFailed, loadMore, refresh } = list;
  if (isPulled && !refreshing) setPulled(false);

  const isLoaded = status === 'ready' || status === 'empty';
  // Before the paint, so that the list of an earlier visit never shows.
  useLayoutEffect(() => {
    if (!isLoaded) return;
    const stored = hasMore ? stateStore.getState().userProfile.deliveryAddresses : [];
    const toCome = stored.filter(({ id }) => !items.some((address) => address.id === id));
    stateStore.dispatch(updateDeliveryAddressesAction([...items, ...toCome]));
  }, [isLoaded, items, hasMore]);

  useEffect(() => {
    if (hasMore && !refreshing && !loadingMore && !moreFailed) loadMore();
  }, [hasMore, refreshing, loadingMore, moreFailed, loadMore]);

  return {
    list,
    isLoaded,
    refreshing: isPulled,
    onRefresh({ silent = false } = {}) {
      setPulled(!silent);
      refresh();
    },
  };
}
