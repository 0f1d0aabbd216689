import { isRecord } from '@/core/json';
import { toCamelCase } from '@/core/key-case';
import { logger } from '@/core/logger';
import type { Json } from '@/core/records';
import { showAlert } from '@/platform/alert';
import { device } from '@/platform/device';
import { push } from '@/platform/push';
import type { PushData, Tap } from '@/platform/push/types';

const CHANNEL = {
  id: 'default',
  name: 'default',
  vibrationPattern: [0, 250, 250, 250],
  lightColor: '#FF231F7C',
};

// Android shows a server notification only in the background; in the foreground a local copy is shown
// instead.
push.onForeground(async ({ remoteMessage }) => {
  const message = remoteMessage?.notification;
  if (!message) return { show: true };
  const { data, priority } = remoteMessage;
  await push.schedule(
    { title: message.title, body: message.body, data, priority },
    1,
    message.channelId ?? undefined,
  );
  return { show: false };
});

async function getTokenAsync() {
  try {
    return await push.token();
  } catch (failure) {
    // Phones without Google's services have none, which needs no report.
    logger.warn('getTokenAsync', failure);
    return null;
  }
}

export const PushNotificationManager = {
  getTokenAsync,

  /** Asks for the permission, prepares Android's channel and gives the device's token. */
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
    if (device.os === 'android') void push.setChannel(CHANNEL).catch(() => undefined);
    return token;
  },

  async cleanAllNotificationsAsync() {
    await Promise.all([push.cancelScheduled(), push.dismissShown(), push.setBadge(0)]);
  },

  setBadgeCount(count: unknown) {
    push
      .setBadge(Math.trunc(Number(count)) || 0)
      .catch((failure) => logger.error('PushNotificationManager.setBadgeCount', failure));
  },

  /** Reports each tap on a notification, until the returned function is called. */
  addResponseListener: push.onTap,
  /** The tap that started the application. */
  getLastResponseAsync: push.lastTap,
};

/** The shop's custom data, sent as an object or as JSON text. */
function customOf(data?: PushData | null): Record<string, Json> {
  let custom: unknown = data?.custom;
  try {
    if (typeof custom === 'string') custom = JSON.parse(custom);
  } catch {
    logger.warn('A notification carries data that cannot be read');
  }
  return isRecord(custom) ? custom : {};
}

/** A tapped notification's content and custom data, which name the screen to open. */
export function convertNotificationReceivedToPayload({
  content,
  remoteMessage,
  payload,
}: Partial<Tap>): Record<string, Json> {
  const { data, ...shown } = content ?? {};
  let custom: Record<string, Json> = payload ?? {};
  if (device.os !== 'ios') {
    custom = customOf(remoteMessage?.data);
    if (!Object.keys(custom).length) custom = customOf(data);
  }
  return toCamelCase({ ...shown, ...custom });
}
