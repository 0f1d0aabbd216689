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

beforeEach(() => {
  pushFake.reset();
  deviceFake.reset();
});

const content = { title: 'Ready', body: 'Come', data: { custom: { type: 'local' } } };
const message = (custom?: unknown): Notification => ({
  identifier: '1',
  content,
  remoteMessage: {
    data: { custom },
    priority: 'high',
    notification: { title: 'Ready', body: 'Come', channelId: 'default' },
  },
});

test('a message that Android would not show in front is shown as a copy with the same data', async () => {
  expect(await pushFake.receive(message('{}'))).toEqual({ show: false });
  expect(pushFake.scheduled).toEqual([
    {
      content: { title: 'Ready', body: 'Come', data: { custom: '{}' }, priority: 'high' },
      afterSeconds: 1,
      channelId: 'default',
    },
  ]);
  expect(await pushFake.receive({ identifier: '2', content })).toEqual({ show: true });
});

test('a tap tells what the shop sent along', () => {
  const custom = { type: 'order', order_id: 5, push_message: { id: 7 } };
  const payload = { title: 'Ready', body: 'Come', type: 'order', orderId: 5, pushMessage: { id: 7 } };
  expect(convert({ identifier: '1', content, payload: custom })).toEqual(payload);
  device.os = 'android';
  expect([convert(message(custom)), convert(message(JSON.stringify(custom)))]).toEqual([payload, payload]);
  expect(convert(message())).toMatchObject({ type: 'local' });
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const unreadable = { ...message('{not json'), content: { title: 'Ready', body: null } };
  expect(convert(unreadable)).toEqual({ title: 'Ready', body: null });
});

test('a device is registered when its owner agrees', async () => {
  device.os = 'android';
  expect(await manager.registerForPushNotificationsAsync()).toBe('push-token');
  expect(pushFake.channels).toHaveLength(1);
  pushFake.reset();
  pushFake.grants = false;
  jest.spyOn(console, 'info').mockImplementationOnce(() => {});
  expect(await manager.registerForPushNotificationsAsync()).toBeNull();
  expect(pushFake.channels).toHaveLength(0);
});

test('who has the phone after a sign-out finds none of the customer’s messages', async () => {
  Object.assign(pushFake, { badge: 2, shown: ['Your order is ready'] });
  await manager.cleanAllNotificationsAsync();
  expect(pushFake).toMatchObject({ badge: 0, shown: [] });
});

test('the badge is a whole number, and stays when the messages cannot be counted', async () => {
  manager.setBadgeCount(3.7);
  expect(pushFake.badge).toBe(3);
  jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Network request failed'));
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  await stateStore.dispatch(refreshPushNotificationCountAction());
  expect(pushFake.badge).toBe(3);
  manager.setBadgeCount('many');
  expect(pushFake.badge).toBe(0);
});
