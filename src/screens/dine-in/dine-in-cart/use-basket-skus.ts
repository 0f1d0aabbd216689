import { useState } from 'react';
import { fetchSkusByIdAll } from '@/api/endpoints/products';
import { useRequest } from '@/components/hooks/request';
import { useIsFocused } from '@/core/navigator';
import type { Sku } from '@/core/records';
import type { DineInCartItem } from '@/core/store/cart';
import { alertErrorMessage } from '@/helpers/errors';

/** The stock and menu data of the basket's skus, reloaded when the basket changes or gains focus. */
export function useBasketSkus(items: readonly DineInCartItem[]) {
  const [skus, setSkus] = useState(new Map<number | undefined, Sku>());
  const id = items.flatMap(({ skuId }) => skuId ?? []);
  const enabled = useIsFocused() && items.length > 0;
  const { status, refresh, refreshing, revalidate } = useRequest(
    (scope) =>
      fetchSkusByIdAll({ id, includeGroups: [] }, scope).catch((failure) => {
        alertErrorMessage(failure);
        throw failure;
      }),
    {
      enabled,
      query: id,
      // Earlier records are kept, so that a failed reload does not clear a line's errors.
      onData: (reply) =>
        setSkus((known) => new Map([...known, ...reply.skus.map((sku) => [sku.id, sku] as const)])),
      onRefreshFailure: () => {},
    },
  );
  return {
    skus,
    skusLoading: enabled && (status === 'loading' || refreshing),
    refreshing,
    refreshSkus: refresh,
    recheckSkus: revalidate,
  };
}
