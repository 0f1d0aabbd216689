import { useCallback, useEffect, useState } from 'react';
import { fetchContentGroupByCode } from '@/api/endpoints/content';
import { handleRoute } from '@/components/content/content-group/line-routes';
import { useRequest } from '@/components/hooks/request';
import type { AccountHeaderOptions } from '@/components/membership/account-header/header-content';
import { getPointsExpiryData } from '@/components/membership/points-expiry';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { isRouteName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch } from '@/core/store';
import type { UserProfileState } from '@/core/store/user-profile';
import { device } from '@/platform/device';
import { signOutIfSessionExpired } from '@/services/account/expired-session';
import { fetchUserAction } from '@/services/account/user-actions';
import { validateUserProfile } from '@/services/account/validate-user-profile';
import { track } from '@/services/analytics/track';
import { restartIfLocaleChanged } from '@/services/system/restart-alert';
import { AccountView } from './AccountView';
import { type AccountMenuRow, getAccountMenu, getMenuRows, hasMoreMenu } from './account-menu';

interface AccountControllerProps extends Omit<UserProfileState, 'deliveryAddresses' | 'areAddressesLoaded'> {
  unreadCount: number;
}

const DEFAULT_HEADER_OPTIONS: AccountHeaderOptions = {
  nextTierProgress: false,
  points: false,
  spending: false,
  infoPage: false,
};

export function AccountController(props: AccountControllerProps) {
  const { user, loyaltyInformation, loyaltyPointTransactions, unreadCount } = props;
  const navigator = useNavigator<'AccountHome'>();
  const dispatch = useAppDispatch();
  const [menu] = useState(getAccountMenu);
  const moreMenuRequest = useRequest(
    (scope) => fetchContentGroupByCode({ code: 'mobile_menu_more' }, scope),
    {
      enabled: hasMoreMenu(menu),
    },
  );
  const moreMenuLines =
    moreMenuRequest.status === 'loading'
      ? 'loading'
      : (moreMenuRequest.data?.contentGroup.contentGroupLines ?? []);

  const isUserLoggedIn = user.isLoggedIn;
  const userAvatarUrl = user.avatarImage?.large;
  useEffect(
    () => navigator.setParams({ isUserLoggedIn, userAvatarUrl }),
    [navigator, isUserLoggedIn, userAvatarUrl],
  );

  // Refresh the profile whenever the screen gains focus, including the points, their expiry date and the
  // number of unread messages.
  useFocusEffect(
    useCallback(() => {
      if (!isUserLoggedIn) return;
      dispatch(fetchUserAction()).catch(signOutIfSessionExpired);
    }, [dispatch, isUserLoggedIn]),
  );

  // If the customer has changed the language on another device, offer a restart to load all content in that
  // language.
  const { locale } = user;
  useFocusEffect(
    useCallback(() => {
      if (isUserLoggedIn) restartIfLocaleChanged({ newLocale: locale });
    }, [isUserLoggedIn, locale]),
  );

  function onPressItem(row: AccountMenuRow, index: number) {
    const { id, label, available, section, navParams: { routeName = '', params } = {} } = row;
    track('trackProfileMenuItemClick', { key: id, label, enabled: available, position: index + 1, section });
    if (row.list) handleRoute({ list: row.list });
    if (!isRouteName(routeName)) return;
    if (!row.requireCompleteUserProfile || validateUserProfile(user, navigator))
      navigator.navigate(routeName, params as never);
  }

  const areLoyaltyPointsHidden = SystemSettingService.getThemeConfig('hideLoyaltyPoints', false);
  return (
    <AccountView
      // Remount the list after a sign-in to reset its scroll position. Otherwise, Chromium keeps the previous
      // rows in view, and the new rows above them stay hidden.
      key={String(isUserLoggedIn)}
      menu={getMenuRows(menu, { user, moreMenuLines })}
      unreadCount={unreadCount}
      version={`${device.app.version}.${device.app.build}`}
      user={user}
      loyaltyInformation={loyaltyInformation}
      pointsExpiryData={areLoyaltyPointsHidden ? undefined : getPointsExpiryData(loyaltyPointTransactions)}
      configOptions={SystemSettingService.getThemeConfig(
        'screens.account.accountHeader.configOptions',
        DEFAULT_HEADER_OPTIONS,
      )}
      onPressItem={onPressItem}
      onPressLogin={() => navigator.navigate('LoginRegisterModal')}
      onPressMembers={() => navigator.navigate('CurrentCustomerRankHome')}
      onPressQrCode={() => navigator.navigate('MemberQrcodeModal')}
    />
  );
}
