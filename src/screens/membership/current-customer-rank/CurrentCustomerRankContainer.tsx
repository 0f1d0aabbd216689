import { useAppSelector } from '@/core/store';
import { useFollowSettings } from '@/core/store/follow';
import { CurrentCustomerRankController } from './CurrentCustomerRankController';

export function CurrentCustomerRankContainer() {
  useFollowSettings();
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const loyaltyInformation = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation);
  return <CurrentCustomerRankController user={user} loyaltyInformation={loyaltyInformation} />;
}
