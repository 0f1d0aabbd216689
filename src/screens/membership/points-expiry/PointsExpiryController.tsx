import { fetchLoyaltyPointTransactions } from '@/api/endpoints/loyalty';
import { useOnOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { usePagedList } from '@/components/lists/paged-list';
import { PointsExpiryView } from './PointsExpiryView';

export function PointsExpiryController() {
  const list = usePagedList('loyaltyPointTransactions', (scope) =>
    fetchLoyaltyPointTransactions({ schemaType: 'expiry' }, scope),
  );
  // Redeeming a coupon costs points, so refresh the list afterwards.
  useOnOwnedCouponsChanged(list.refresh);
  return <PointsExpiryView list={list} />;
}
