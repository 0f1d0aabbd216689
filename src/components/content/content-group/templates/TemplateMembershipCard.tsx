import { useShopDay } from '@/components/hooks/use-shop-day';
import { AccountHeaderView } from '@/components/membership/account-header/AccountHeaderView';
import { getPointsExpiryData } from '@/components/membership/points-expiry';
import { useNavigator } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import type { TemplateProps } from '../types';

export function TemplateMembershipCard({ configOptions }: TemplateProps) {
  const navigator = useNavigator();
  const { user, loyaltyInformation, loyaltyPointTransactions } = useAppSelector(
    ({ userProfile }) => userProfile,
  );
  // Render again on a new day, because points may have expired overnight.
  useShopDay();
  if (!user.isLoggedIn) return null;
  return (
    <AccountHeaderView
      user={user}
      loyaltyInformation={loyaltyInformation}
      pointsExpiryData={getPointsExpiryData(loyaltyPointTransactions)}
      configOptions={configOptions}
      onPressQrCode={() => navigator.navigate('MemberQrcodeModal')}
      onPressMembers={() => navigator.navigate('PageModal', { code: 'membership' })}
    />
  );
}
