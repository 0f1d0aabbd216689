import { useRequest } from '@/components/hooks/request';
import { canUpgradeFrom } from '@/components/membership/can-upgrade';
import { fetchAllMemberships, membershipSkuProductCode } from '@/components/membership/memberships';
import { useNavigator } from '@/core/navigator';
import type { LoyaltyInformation, User } from '@/core/records';
import { CurrentCustomerRankView } from './CurrentCustomerRankView';

interface CurrentCustomerRankControllerProps {
  user: Partial<User>;
  loyaltyInformation: LoyaltyInformation;
}

export function CurrentCustomerRankController({
  user,
  loyaltyInformation,
}: CurrentCustomerRankControllerProps) {
  const navigator = useNavigator();
  const code = membershipSkuProductCode();
  const request = useRequest((scope) => fetchAllMemberships({ code }, scope), { query: code });
  if (request.status === 'loading') return <CurrentCustomerRankView status="loading" />;

  // The card does not depend on the skus, so a failure only hides the button.
  const skus = request.data?.skus ?? [];
  const rank = loyaltyInformation.currentCustomerRank;
  return (
    <CurrentCustomerRankView
      status="ready"
      user={user}
      currentCustomerRank={rank ?? {}}
      expiresAt={loyaltyInformation.currentCustomerRankExpiresAt || user.currentCustomerRankExpiresAt}
      upgradeButtonVisible={skus.length > 0}
      canUpgrade={canUpgradeFrom(rank?.code ?? '', skus)}
      onPressUpgrade={() => navigator.navigate('CustomerRanks')}
      onPressViewMore={() =>
        navigator.navigate('CustomerRankDetail', {
          name: rank?.name,
          description: rank?.description,
          shortDescription: rank?.shortDescription,
        })
      }
      onPressQrCode={() => {
        if (user.qrCodeData?.qrCodeValue || user.qrCodeValue) navigator.navigate('MemberQrcodeModal');
      }}
    />
  );
}
