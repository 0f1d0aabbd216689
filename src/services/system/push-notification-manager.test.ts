/*
 * Checks how push notifications are shown, decoded and counted, using fakes for the device and the
 * push platform. Importing the manager registers its foreground handler, which `pushFake.receive`
 * then triggers. The remaining tests call the manager or the converter and compare the returned
 * values or the state of the fake.
 */
import { stateStore } from '@/core/store';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { pushFake } from '@/platform/push/fake';
import type { Notification } from '@/platform/push/types';
import { refreshPushNotificationCountAction } from '../actions';
import {
  convertNotificationReceivedToPayload as convert,
  PushNotificationManager as manager,
} from './push-notification-manager';

// Tests change the operating system, the permission and the badge, so each one must start from
// reset fakes.
beforeEach(() => {
  pushFake.reset();
  deviceFake.reset();
});

/**
 * The type `local` differs from the `order` type used in remote data, so a result reveals which
 * source was read.
 */
const content = { title: 'Ready', body: 'Come', data: { custom: { type: 'local' } } };
const createNotification = (custom?: unknown): Notification => ({
  identifier: '1',
  content,
  remoteMessage: {
    data: { custom },
    priority: 'high',
    notification: { title: 'Ready', body: 'Come', channelId: 'default' },
  },
});

test('shows a local copy of a notification that Android hides while the app is in the foreground', async () => {
  expect(await pushFake.receive(createNotification('{}'))).toEqual({ show: false });
  expect(pushFake.scheduled).toEqual([
    {
      content: { title: 'Ready', body: 'Come', data: { custom: '{}' }, priority: 'high' },
      afterSeconds: 1,
      channelId: 'default',
    },
  ]);
  // Without a remote message there is nothing to copy, so the handler lets the notification appear
  // as it is.
  expect(await pushFake.receive({ identifier: '2', content })).toEqual({ show: true });
});

test('returns a tapped notification’s text together with the shop’s custom data', () => {
  const customData = { type: 'order', order_id: 5, push_message: { id: 7 } };
  const expectedPayload = { title: 'Ready', body: 'Come', type: 'order', orderId: 5, pushMessage: { id: 7 } };
  // `payload` is read only on iOS. There it wins over `content.data`, so the type is `order`, not
  // `local`.
  expect(convert({ identifier: '1', content, payload: customData })).toEqual(expectedPayload);
  device.os = 'android';
  expect([
    convert(createNotification(customData)),
    convert(createNotification(JSON.stringify(customData))),
  ]).toEqual([expectedPayload, expectedPayload]);
  // Remote data without `custom` yields an empty record, so the converter falls back to the data
  // in `content`.
  expect(convert(createNotification())).toMatchObject({ type: 'local' });
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  // The JSON is invalid and `content` has no data to fall back on, so only the visible text
  // remains.
  const invalidNotification = { ...createNotification('{not json'), content: { title: 'Ready', body: null } };
  expect(convert(invalidNotification)).toEqual({ title: 'Ready', body: null });
});

test('registers the device for push notifications only if the customer allows them', async () => {
  device.os = 'android';
  expect(await manager.registerForPushNotificationsAsync()).toBe('push-token');
  expect(pushFake.channels).toHaveLength(1);
  // Clears the channel recorded above, so that the count of zero below proves that a refusal
  // returns before the channel is created.
  pushFake.reset();
  pushFake.willAllow = false;
  jest.spyOn(console, 'info').mockImplementationOnce(() => {});
  expect(await manager.registerForPushNotificationsAsync()).toBeNull();
  expect(pushFake.channels).toHaveLength(0);
});

test('removes all notifications and resets the badge', async () => {
  Object.assign(pushFake, { badge: 2, visibleNotifications: ['Your order is ready'] });
  await manager.cleanAllNotificationsAsync();
  expect(pushFake).toMatchObject({ badge: 0, visibleNotifications: [] });
});

test('keeps the badge count if the unread messages cannot be counted', async () => {
  manager.setBadgeCount(3.7);
  expect(pushFake.badge).toBe(3);
  // A failed count must not be treated as zero, which would clear the badge while messages may
  // still be unread.
  jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Network request failed'));
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  await stateStore.dispatch(refreshPushNotificationCountAction());
  expect(pushFake.badge).toBe(3);
  // `Number('many')` is NaN, which falls back to 0, whereas 3.7 above was truncated to 3.
  manager.setBadgeCount('many');
  expect(pushFake.badge).toBe(0);
});
