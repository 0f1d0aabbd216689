import { useMemo } from 'react';
import { fetchLoyaltyPointTransactions } from '@/api/endpoints/loyalty';
import { useOnOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { usePagedList } from '@/components/lists/paged-list';
import type { Store } from '@/core/records';
import { PointsHistoryView } from './PointsHistoryView';

export function PointsHistoryController({ stores }: { stores: readonly Store[] }) {
  const list = usePagedList('loyaltyPointTransactions', (scope) => fetchLoyaltyPointTransactions({}, scope), {
    revalidatesOnReturn: true,
  });
  // Refresh the list when the customer's coupons change, because redeeming a coupon can cost points.
  useOnOwnedCouponsChanged(list.refresh);
  const items = useMemo(
    () =>
      list.items.map((transaction) => {
        const storeName = stores.find(({ code }) => code && code === transaction.meta?.storeCode)?.name;
        return storeName ? { ...transaction, store: storeName } : transaction;
      }),
    [list.items, stores],
  );
  return <PointsHistoryView list={{ ...list, items }} />;
}
