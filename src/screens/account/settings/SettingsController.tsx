/*
 * Runs the settings screen, which lists information about the device and the stored state and lets
 * the user switch to another server. The device identifiers load first, and the screen shows its
 * loading state until they arrive. A new server address is checked with a version request before
 * anything is changed. If it passes, the user is signed out, the address is stored and an alert
 * offers the restart.
 */
import { useState } from 'react';
import { getApiUrl, getDeviceUDID } from '@/api/client';
import { fetchMobileVersion } from '@/api/endpoints/reference-data';
import { useRequestScope } from '@/api/scope';
import { withTimeout } from '@/api/with-timeout';
import { useAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { useToast } from '@/components/overlays/toast-kit';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { t } from '@/core/locale';
import { useAppDispatch } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { device } from '@/platform/device';
import { restart } from '@/platform/restart';
import { logoutUserAction } from '@/services/account/user-actions';
import { PushNotificationManager } from '@/services/system/push-notification-manager';
import { getInfoRows, type StoredState } from './info-rows';
import { SettingsView } from './SettingsView';

/** Milliseconds to wait for the push token, which iPhones never receive while they are offline. */
const PUSH_TOKEN_TIMEOUT = 3000;

/**
 * Each lookup handles its own failure, so a missing push token doesn't hide the user agent, or the
 * reverse. Both run at the same time, so the token's time limit isn't added to the other wait.
 */
async function loadDeviceIdentifiers() {
  const [userAgent, pushToken] = await Promise.all([
    device.userAgent().catch(() => undefined),
    withTimeout(PUSH_TOKEN_TIMEOUT, PushNotificationManager.getTokenAsync()).catch(() => null),
  ]);
  return { udid: getDeviceUDID(), userAgent, pushToken };
}

/** All fields of a version check response. The server omits fields that don't apply. */
const VERSION_CHECK_FIELDS = [
  'hasNewVersion',
  'forceUpgrade',
  'underMaintenance',
  'description',
  'links',
  'appLink',
  'cacheChecksum',
];

export function SettingsController(state: StoredState) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const scope = useRequestScope();
  // This request also controls the loading state of the whole screen. If it ends without data, the
  // rows are built from an empty object.
  const identifiersRequest = useRequest(loadDeviceIdentifiers);
  const [showEditDialog, setShowEditDialog] = useState(false);
  // Passes the function itself, so React calls it only for the first render. Later renders keep
  // what the user has typed.
  const [typedUrl, setTypedUrl] = useState(getApiUrl);

  // The result of the copy decides the message, so the confirmation appears only if the text
  // reached the clipboard.
  async function copyToClipboard(text: string) {
    if (await copyText(text)) toast.show(t('screens.settings.copied'), { type: 'thin' });
    else alertErrorMessage(t('ui.alert.defaultError'));
  }

  /**
   * Returns whether the URL belongs to a shop server. Looks for version check fields in the response, because
   * a successful response could come from any web server.
   */
  async function isShopServer(apiEndpoint: string) {
    // Rejects input without "http" or "https", without a host or with spaces inside, before any
    // request is made.
    if (!/^https?:\/\/[^\s/]+\S*$/i.test(apiEndpoint.trim())) return false;
    // A failed request counts as no response, so an unreachable server gives `false` instead of an
    // error.
    const response = await fetchMobileVersion({ apiEndpoint }, scope).catch(() => undefined);
    // Checks whether a field is present, not its value. A response with only `forceUpgrade` set to
    // false still passes, while an empty object doesn't.
    return VERSION_CHECK_FIELDS.some((name) => name in (response?.appVersionCheck ?? {}));
  }

  const [handleUpdateApiUrl, isCheckingUrl] = useAction(async () => {
    const isValidUrl = await isShopServer(typedUrl);
    // The scope may have closed during the check. Without this line, the code below could still
    // sign the user out and change the server.
    if (scope.isClosed()) return;
    // The dialog closes for either result, before an alert opens. The typed address is kept, so
    // the user can correct it after a failure.
    setShowEditDialog(false);
    if (!isValidUrl) {
      return showAlert({
        title: t('screens.settings.failed.title'),
        message: t('screens.settings.failed.message'),
      });
    }
    // Sign out first, so that the old server's auth token is never sent to the new server.
    dispatch(logoutUserAction());
    dispatch({ type: SET_API_ENDPOINT, apiEndpoint: typedUrl });
    // The restart waits for the button, but the sign-out and the new address have already been
    // dispatched by then.
    showAlert({
      title: t('screens.settings.restart.title'),
      message: t('screens.settings.restart.message'),
      buttons: [{ text: t('ui.alert.ok'), onPress: restart }],
    });
  });

  // The view's props depend on `status`, so the loading variant needs no rows or callbacks.
  if (identifiersRequest.status === 'loading') return <SettingsView status="loading" />;
  return (
    <SettingsView
      status="ready"
      apiEndpoint={getApiUrl()}
      infoList={getInfoRows(state, identifiersRequest.data ?? {})}
      typedUrl={typedUrl}
      showEditDialog={showEditDialog}
      isCheckingUrl={isCheckingUrl}
      onChangeUrl={setTypedUrl}
      onPressShowEditDialog={() => setShowEditDialog(true)}
      onPressDismissEditDialog={() => setShowEditDialog(false)}
      onPressSubmit={handleUpdateApiUrl}
      copyToClipboard={copyToClipboard}
    />
  );
}
