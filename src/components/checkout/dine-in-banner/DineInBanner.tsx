import { useState } from 'react';
import { useNavigator, useRouteName } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppSelector } from '@/core/store';
import { isDineInPreOrder } from '@/helpers/dine-in';
import { DineInBannerView } from './DineInBannerView';
import { DineInRankInfoBottomSheetView } from './DineInRankInfoBottomSheetView';

export interface DineInBannerProps {
  visible: boolean;
  /** The customer whose membership rank sets the table's prices. */
  dineInCartConsumer?: Cart['consumer'];
  /** Called when a guest decides to continue without signing in. */
  onRequestClose?: () => void;
  onViewDineInOrderPlaced?: () => void;
}

/**
 * Prompts diners to scan the NFC tag or QR code on their table, or to sign in. Afterwards, shows whose
 * membership rank sets the table's prices.
 */
export function DineInBanner({
  dineInCartConsumer: consumer,
  onViewDineInOrderPlaced,
  ...props
}: DineInBannerProps) {
  const navigator = useNavigator();
  const isOnShopHome = useRouteName() === 'ShopHome';
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const isPreOrder = isDineInPreOrder(useAppSelector(OrderMethodService.getOrderMethod));
  const orderMethods = useAppSelector(OrderMethodService.getAvailableOrderMethod);
  const [isRankInfoVisible, setRankInfoVisible] = useState(false);

  const isHighestRank = Boolean(user.id) && user.id === consumer?.id;
  const rankName = consumer?.currentCustomerRank?.name ?? '';
  return (
    <>
      <DineInBannerView
        {...props}
        content={isPreOrder ? 'preOrder' : user.isLoggedIn || consumer ? 'member' : 'guest'}
        rankOwner={isHighestRank ? 'mine' : consumer ? 'other' : 'none'}
        rankName={rankName}
        canScanNfc={orderMethods.some(({ selectStoreApproach }) => selectStoreApproach.nfc)}
        canScanQrCode={orderMethods.some(({ selectStoreApproach }) => selectStoreApproach.qrCode)}
        hidesPoints={SystemSettingService.getThemeConfig('hideLoyaltyPoints', false)}
        onViewDineInOrderPlaced={isOnShopHome && !isPreOrder ? onViewDineInOrderPlaced : undefined}
        onNavigate={(route) => navigator.navigate(route)}
        onSignIn={() =>
          navigator.navigate('LoginRegisterModal', { attemptedPathAndParams: { staysOnScreen: true } })
        }
        onShowRankInfo={() => setRankInfoVisible(true)}
      />
      <DineInRankInfoBottomSheetView
        visible={isRankInfoVisible}
        rankName={rankName}
        isHighestRank={isHighestRank}
        onRequestClose={() => setRankInfoVisible(false)}
      />
    </>
  );
}
