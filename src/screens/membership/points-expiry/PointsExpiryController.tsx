import { fetchLoyaltyPointTransactions } from '@/api/endpoints/loyalty';
import { useOnOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { usePagedList } from '@/components/lists/paged-list';
import { PointsExpiryView } from './PointsExpiryView';

export function PointsExpiryController() {
  const list = usePagedList(
    'loyaltyPointTransactions',
    (scope) => fetchLoyaltyPointTransactions({ schemaType: 'expiry' }, scope),
    { revalidatesOnReturn: true },
  );
  // Refresh the list when the customer's coupons change, because redeeming a coupon can cost points.
  useOnOwnedCouponsChanged(list.refresh);
  return <PointsExpiryView list={list} />;
}
