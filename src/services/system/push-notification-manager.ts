import { isRecord } from '@/core/json';
import { convertKeysToCamelCase } from '@/core/key-case';
import { logger } from '@/core/logger';
import type { Json } from '@/core/records';
import { showAlert } from '@/platform/alert';
import { device } from '@/platform/device';
import { push } from '@/platform/push';
import type { PushData, Tap } from '@/platform/push/types';

const ANDROID_NOTIFICATION_CHANNEL = {
  id: 'default',
  name: 'default',
  vibrationPattern: [0, 250, 250, 250],
  lightColor: '#FF231F7C',
};

// Android hides server notifications while the app is in the foreground, so schedule a local copy instead.
push.onForeground(async ({ remoteMessage }) => {
  const notification = remoteMessage?.notification;
  if (!notification) return { show: true };
  const { data, priority } = remoteMessage;
  await push.schedule(
    { title: notification.title, body: notification.body, data, priority },
    1,
    notification.channelId ?? undefined,
  );
  return { show: false };
});

async function getTokenAsync() {
  try {
    return await push.token();
  } catch (failure) {
    // Log a warning instead of an error, because phones without Google services never have a push token.
    logger.warn('getTokenAsync', failure);
    return null;
  }
}

export const PushNotificationManager = {
  getTokenAsync,

  /** Asks for permission, creates the Android notification channel and returns the device's push token. */
  async registerForPushNotificationsAsync() {
    let token: string | null = null;
    if (!device.isPhysical) {
      showAlert({ message: 'Must use physical device for Push Notifications' });
    } else if (await push.allowed(true)) {
      token = await getTokenAsync();
    } else {
      logger.info('Failed to get push token for push notification!');
      return null;
    }
    if (device.os === 'android') void push.setChannel(ANDROID_NOTIFICATION_CHANNEL).catch(() => undefined);
    return token;
  },

  async cleanAllNotificationsAsync() {
    await Promise.all([push.cancelScheduled(), push.dismissVisible(), push.setBadge(0)]);
  },

  setBadgeCount(count: unknown) {
    push
      .setBadge(Math.trunc(Number(count)) || 0)
      .catch((failure) => logger.error('PushNotificationManager.setBadgeCount', failure));
  },

  /** Calls the listener for every tap on a notification. Returns a function that removes the listener. */
  addResponseListener: push.onTap,
  /** Returns the notification whose tap launched the app, if any. */
  getLastResponseAsync: push.lastTap,
};

/** Returns the shop's custom data, which the server sends as an object or as a JSON string. */
function parseCustomData(data?: PushData | null): Record<string, Json> {
  let customData: unknown = data?.custom;
  try {
    if (typeof customData === 'string') customData = JSON.parse(customData);
  } catch {
    logger.warn('Invalid custom data in a push notification');
  }
  return isRecord(customData) ? customData : {};
}

/** Returns the text and custom data of a tapped notification. They determine which screen opens. */
export function convertNotificationReceivedToPayload({
  content,
  remoteMessage,
  payload,
}: Partial<Tap>): Record<string, Json> {
  const { data, ...visibleContent } = content ?? {};
  let customData: Record<string, Json> = payload ?? {};
  if (device.os !== 'ios') {
    customData = parseCustomData(remoteMessage?.data);
    if (!Object.keys(customData).length) customData = parseCustomData(data);
  }
  return convertKeysToCamelCase({ ...visibleContent, ...customData });
}
