import { useCallback, useEffect, useState } from 'react';
import { newRequestScope } from '@/api/scope';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { setShowMemberQrCodeOnAppLaunchAction } from '@/core/actions';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { LoyaltyInformation, User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch } from '@/core/store';
import { signOutIfSessionExpired } from '@/services/account/expired-session';
import { fetchUserAction } from '@/services/account/user-actions';
import { NavigatorService } from '@/services/linking/navigator-service';
import { MemberQrcodeView } from './MemberQrcodeView';

const QR_CODE_REFRESH_INTERVAL = 30_000;

interface MemberQrcodeControllerProps {
  user: Partial<User>;
  loyaltyInformation: LoyaltyInformation;
  showMemberQrCodeOnAppLaunch: boolean;
}

export function MemberQrcodeController({
  showMemberQrCodeOnAppLaunch,
  ...member
}: MemberQrcodeControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const [visible, setVisible] = useState(true);
  const closeScreen = useCallback(() => {
    setVisible(false);
    navigator.back();
  }, [navigator]);

  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  const isCodeVisible = visible && isFocused && isForeground;
  useEffect(() => {
    if (!isCodeVisible) return;
    const scope = newRequestScope();
    const refreshCode = () =>
      dispatch(fetchUserAction('', scope)).catch((failure) => {
        // Close the screen only if the session has expired. After other failures, the current QR code stays
        // visible until the next refresh.
        if (signOutIfSessionExpired(failure)) closeScreen();
      });
    void refreshCode();
    const timer = setInterval(refreshCode, QR_CODE_REFRESH_INTERVAL);
    return () => {
      clearInterval(timer);
      scope.close();
    };
  }, [isCodeVisible, dispatch, closeScreen]);

  function onPressMembers() {
    closeScreen();
    const route = NavigatorService.getRoute(
      SystemSettingService.getThemeConfig('screens.memberQrcode.infoButtonPath', 'pages/membership'),
    );
    void NavigatorService.navigate(route || { routeName: 'PageModal', params: { code: 'membership' } });
  }

  return (
    <MemberQrcodeView
      {...member}
      visible={visible}
      defaultOpen={showMemberQrCodeOnAppLaunch}
      onClose={closeScreen}
      onPressMembers={onPressMembers}
      onDefaultOpenSettingChange={(value) => dispatch(setShowMemberQrCodeOnAppLaunchAction(value))}
    />
  );
}
