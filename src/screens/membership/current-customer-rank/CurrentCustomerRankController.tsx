/*
 * Combines the customer's stored rank with the membership SKUs on sale to decide what the
 * membership screen offers. The SKUs control the upgrade button in two ways: having any makes it
 * visible, and `canUpgradeFrom` decides whether it is enabled. The card's own data comes from the
 * props and doesn't depend on the request.
 */
import { useRequest } from '@/components/hooks/request';
import { canUpgradeFrom } from '@/components/membership/can-upgrade';
import { fetchAllMemberships, getMembershipProductCode } from '@/components/membership/memberships';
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
  const productCode = getMembershipProductCode();
  // The product code is also the request's `query`, which ties the result to the product that it
  // was loaded for.
  const membershipsRequest = useRequest((scope) => fetchAllMemberships({ code: productCode }, scope), {
    query: productCode,
  });
  if (membershipsRequest.status === 'loading') return <CurrentCustomerRankView status="loading" />;

  // If the SKUs can't be loaded, still show the membership card and hide only the upgrade button.
  const skus = membershipsRequest.data?.skus ?? [];
  // The rank can be missing. The view then gets an empty object, and the upgrade check gets an
  // empty code.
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
        // Without a QR code value in either place, the press does nothing, because there would be
        // no code to show.
        if (user.qrCodeData?.qrCodeValue || user.qrCodeValue) navigator.navigate('MemberQrcodeModal');
      }}
    />
  );
}
