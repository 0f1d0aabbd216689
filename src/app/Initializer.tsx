import { type ReactNode, useEffect, useState } from 'react';
import { afterFirstScreen, markFirstScreenShown } from '@/core/first-screen';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import type { AppVersionCheck as VersionCheck } from '@/core/records';
import { stateStore } from '@/core/store';
import { onForeground } from '@/helpers/foreground';
import { LazyScreen } from '@/navigation/loading/lazy-screen';
import { showAlert } from '@/platform/alert';
import { AccountService } from '@/services/account/account-service';
import { AppVersionCheck } from '@/services/system/app-version-check';
import { PushNotificationManager } from '@/services/system/push-notification-manager';
import { keepStoresUpToDate, syncWithOtherTabs } from './loading/foreground-sync';
import { checkVersion } from './loading/open-application';
import { keepMemberUpToDate, subscribeToNotificationTaps } from './notifications';

function offerUpdate({ description, links }: VersionCheck) {
  if (!AppVersionCheck.AlertDismissTimeExpired()) return;
  AppVersionCheck.SetAlertDismissTime();
  showAlert({
    message: description ?? undefined,
    buttons: [
      { text: t('ui.alert.upgrade'), onPress: () => void AppVersionCheck.gotoLink(links) },
      { text: t('ui.alert.cancel'), onPress: AppVersionCheck.SetAlertDismissTime },
    ],
  });
}

const isVersionBlocked = ({ forceUpgrade, hasNewVersion, underMaintenance }: VersionCheck) =>
  !!hasNewVersion && !!(forceUpgrade || underMaintenance);

/**
 * Renders the app if the server accepts its version. Checks the version again whenever the app returns to the
 * foreground.
 */
export function Initializer({ children }: { children: ReactNode }) {
  /** The response of the version check if the server blocks this version of the app, or null. */
  const [blockingCheck, setBlockingCheck] = useState<VersionCheck | null>(null);

  useEffect(() => {
    async function checkAppVersion() {
      try {
        const { appVersionCheck } = await checkVersion();
        if (isVersionBlocked(appVersionCheck)) {
          setBlockingCheck(appVersionCheck);
          markFirstScreenShown();
        } else {
          setBlockingCheck(null);
          if (appVersionCheck.hasNewVersion) void afterFirstScreen.then(() => offerUpdate(appVersionCheck));
        }
      } catch (failure) {
        logger.warn('Failed to check the app version', failure);
      }
    }
    const unsubscribeFromForeground = onForeground(() => void checkAppVersion());
    const unsubscribeFromNotifications = subscribeToNotificationTaps();
    void checkAppVersion();
    // Wait until the first screen is visible, so that the notification permission prompt doesn't interrupt
    // the launch.
    afterFirstScreen
      .then(PushNotificationManager.registerForPushNotificationsAsync)
      // Send the push token again. It may have changed since the sign-in, or the request at the sign-in may
      // have failed.
      .then((token) => {
        if (token && stateStore.getState().login.auth.token) return AccountService.updateUserPushToken();
      })
      .catch((failure) => logger.warn('Failed to set up push notifications', failure));
    return () => {
      unsubscribeFromForeground();
      unsubscribeFromNotifications();
    };
  }, []);

  useEffect(keepStoresUpToDate, []);
  useEffect(keepMemberUpToDate, []);
  useEffect(syncWithOtherTabs, []);

  return blockingCheck ? <LazyScreen name="ForceUpgradeScreen" appVersionCheck={blockingCheck} /> : children;
}
