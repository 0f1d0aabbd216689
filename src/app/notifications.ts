import { createPushMessageReadRecord } from '@/api/endpoints/push-messages';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { onForeground } from '@/helpers/foreground';
import type { Tap } from '@/platform/push/types';
import { refreshPushNotificationCountAction } from '@/services/actions';
import { mapPushNotificationPayloadToRoute } from '@/services/linking/deep-links';
import { NavigatorService } from '@/services/linking/navigator-service';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';
import {
  convertNotificationReceivedToPayload,
  PushNotificationManager,
} from '@/services/system/push-notification-manager';

/** Opens the page of a tapped notification and marks its message as read. */
export async function handleNotification(tap: Tap | null) {
  try {
    const payload = tap && convertNotificationReceivedToPayload(tap);
    const route = payload && mapPushNotificationPayloadToRoute(payload);
    if (!route) return;
    await NavigatorService.navigate(route);
    if (payload.pushMessage?.id) await createPushMessageReadRecord({ id: payload.pushMessage.id });
    await stateStore.dispatch(refreshPushNotificationCountAction());
  } catch (failure) {
    logger.warn('Failed to open a tapped notification', failure);
  }
}

/** Handles notification taps, including the tap that launched the app. Returns the unsubscribe function. */
export function subscribeToNotificationTaps() {
  const unsubscribe = PushNotificationManager.addResponseListener(handleNotification);
  PushNotificationManager.getLastResponseAsync().then(handleNotification, (failure) =>
    logger.warn('Failed to get the notification that launched the app', failure),
  );
  return unsubscribe;
}

/**
 * Counts the unread messages whenever the app returns to the foreground. If the server sends no checksums,
 * also reloads the member, because no response would reveal that their points or rank have changed. Returns
 * the unsubscribe function.
 */
export const keepMemberUpToDate = () =>
  onForeground(() => {
    // Skip this for guests, whose messages aren't counted on launch either.
    if (!stateStore.getState().login.auth.userId) return;
    void stateStore.dispatch(refreshPushNotificationCountAction());
    const checksum = CacheChecksumService.find('currentUser')?.value;
    // Ignore a failure, because the next return triggers another attempt.
    if (!CacheChecksumService.hasServerChecksum(checksum))
      CacheChecksumService.refresh('currentUserValue').catch(() => undefined);
  });
