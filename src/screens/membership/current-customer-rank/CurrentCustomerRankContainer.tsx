/*
 * Feeds the membership screen from two separate store selections, so that it rerenders when the
 * user or the loyalty information changes.
 */
import { useAppSelector } from '@/core/store';
import { CurrentCustomerRankController } from './CurrentCustomerRankController';

export function CurrentCustomerRankContainer() {
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const loyaltyInformation = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation);
  return <CurrentCustomerRankController user={user} loyaltyInformation={loyaltyInformation} />;
}
