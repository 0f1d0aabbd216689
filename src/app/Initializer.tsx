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
import { keepStoresUpToDate, syncWithOtherTabs } from './loading/foreground';
import { checkVersion } from './loading/open-application';
import { followNotifications } from './notifications';

function offerNewVersion({ description, links }: VersionCheck) {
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

const mustStop = ({ forceUpgrade, hasNewVersion, underMaintenance }: VersionCheck) =>
  !!hasNewVersion && !!(forceUpgrade || underMaintenance);

/**
 * Renders the application while the server accepts this version, and checks again on each return to the
 * foreground.
 */
export function Initializer({ children }: { children: ReactNode }) {
  /** Why the application may not be used. */
  const [refusal, setRefusal] = useState<VersionCheck | null>(null);

  useEffect(() => {
    async function check() {
      try {
        const { appVersionCheck } = await checkVersion();
        if (mustStop(appVersionCheck)) {
          setRefusal(appVersionCheck);
          markFirstScreenShown();
        } else {
          setRefusal(null);
          if (appVersionCheck.hasNewVersion)
            void afterFirstScreen.then(() => offerNewVersion(appVersionCheck));
        }
      } catch (failure) {
        logger.warn('The version of the application cannot be checked', failure);
      }
    }
    const endWatching = onForeground(() => void check());
    const endFollowing = followNotifications();
    void check();
    // Deferred, since the permission prompt would cover the first screen.
    afterFirstScreen
      .then(PushNotificationManager.registerForPushNotificationsAsync)
      // The system may have changed the token since the sign-in, and that request may have failed.
      .then((token) => {
        if (token && stateStore.getState().login.auth.token) return AccountService.updateUserPushToken();
      })
      .catch((failure) => logger.warn('Notifications cannot be prepared', failure));
    return () => {
      endWatching();
      endFollowing();
    };
  }, []);

  useEffect(keepStoresUpToDate, []);
  useEffect(syncWithOtherTabs, []);

  return refusal ? <LazyScreen name="ForceUpgradeScreen" appVersionCheck={refusal} /> : children;
}
