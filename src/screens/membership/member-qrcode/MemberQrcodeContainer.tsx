import { useAppSelector } from '@/core/store';
import { MemberQrcodeController } from './MemberQrcodeController';

export function MemberQrcodeContainer() {
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const loyaltyInformation = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation);
  const isQrCodeShownOnLaunch = useAppSelector(({ config }) => config.showMemberQrCodeOnAppLaunch === true);
  return (
    <MemberQrcodeController
      user={user}
      loyaltyInformation={loyaltyInformation}
      showMemberQrCodeOnAppLaunch={isQrCodeShownOnLaunch}
    />
  );
}
