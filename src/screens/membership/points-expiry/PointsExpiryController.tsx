import { fetchLoyaltyPointTransactions } from '@/api/endpoints/loyalty';
import { usePagedList } from '@/components/lists/paged-list';
import { PointsExpiryView } from './PointsExpiryView';

export function PointsExpiryController() {
  const list = usePagedList('loyaltyPointTransactions', (scope) =>
    fetchLoyaltyPointTransactions({ schemaType: 'expiry' }, scope),
  );
  return <PointsExpiryView list={list} />;
}
