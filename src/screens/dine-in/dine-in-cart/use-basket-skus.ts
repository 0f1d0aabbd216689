import { useRef, useState } from 'react';
import { fetchSkusByIdAll } from '@/api/endpoints/products';
import { useRequest } from '@/components/hooks/request';
import { useOnForeground } from '@/components/hooks/use-foreground';
import { useIsFocused } from '@/core/navigator';
import type { Sku } from '@/core/records';
import type { DineInCartItem } from '@/core/store/cart';
import { alertErrorMessage } from '@/helpers/errors';

/**
 * Loads the basket's SKUs, with stock and menu data. Reloads them on focus, when the basket changes, and when
 * the app returns to the foreground.
 */
export function useBasketSkus(items: readonly DineInCartItem[]) {
  const [skus, setSkus] = useState(new Map<number | undefined, Sku>());
  const skuIds = items.flatMap(({ skuId }) => skuId ?? []);
  const enabled = useIsFocused() && items.length > 0;
  const isPullToRefreshRef = useRef(false);
  const { status, refresh, refreshing, revalidate } = useRequest(
    (scope) =>
      fetchSkusByIdAll({ id: skuIds, includeGroups: [] }, scope).catch((failure) => {
        // Don't cover a loaded basket with an alert on return, because the phone may still be reconnecting.
        if (isPullToRefreshRef.current || skuIds.some((id) => !skus.has(id))) alertErrorMessage(failure);
        throw failure;
      }),
    {
      enabled,
      query: skuIds,
      // Keep the SKUs of previous responses, because the request discards its data when the basket changes.
      // Otherwise, the dishes would briefly lose their error messages.
      onData: (response) =>
        setSkus(
          (previousSkus) => new Map([...previousSkus, ...response.skus.map((sku) => [sku.id, sku] as const)]),
        ),
      onRefreshFailure: () => {},
    },
  );
  useOnForeground(revalidate);

  async function refreshSkus() {
    isPullToRefreshRef.current = true;
    await refresh();
    isPullToRefreshRef.current = false;
  }

  return {
    skus,
    skusLoading: enabled && (status === 'loading' || refreshing),
    refreshing,
    refreshSkus,
    recheckSkus: revalidate,
  };
}
